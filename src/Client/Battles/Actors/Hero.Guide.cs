using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Actors;

// What a new player is told while he fights.
public sealed partial class Hero
{
    /// <summary>The step of the tutorial that tells of gems.</summary>
    public const int GemHint = 2;

    public Template guidePerfab = null!;

    /// <summary>Puts the hint about gems above him, if it is due.</summary>
    public void CheckBattleGuide()
    {
        if (ClientEntry.Guide.CheckGuideID(GemHint))
            guidePerfab.Create(HpBar!.Object.Parent!);
    }
}
