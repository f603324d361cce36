using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battle.Actors;

// What a new player is told while he fights.
public sealed partial class Hero
{
    public Template guidePerfab = null!;

    /// <summary>Puts the hint about gems above him, if it is due.</summary>
    public void CheckBattleGuide()
    {
        if (ClientEntry.Guide.CheckGuideID(BattleGuide2.Id))
            guidePerfab.Create(HpBar!.Object.Parent!);
    }
}
