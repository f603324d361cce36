using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>A slot of the turntable's ring: its prize, and the light that passes over it.</summary>
public sealed class SetImageIcon : Component
{
    private const float Afterglow = 0.15f; // real seconds in which the light fades: it draws a tail
    private const float LitScale = 1.08f;
    private const float WonScale = 1.3f;
    private const float LoserAlpha = 0.3f;

    public FadeGroup Face = null!;
    public Image frame = null!;
    public Image Icon = null!;
    public Label Count = null!;
    public FadeGroup Cur = null!;

    /// <summary>Marks an evolution.</summary>
    public SceneObject SuperStar = null!;

    /// <summary>Marks a slot that has won.</summary>
    public SceneObject HighLight = null!;

    public SceneObject tick = null!;

    /// <summary>A light stands on it.</summary>
    public bool IsLit { get; set; }

    /// <summary>So many pieces of an item.</summary>
    /// <param name="rank">Among the amounts on the ring, from 0 for the least.</param>
    public void SetData(DRItem table, int gold, int rank)
    {
        Show(table.Icon, (Quality)Math.Min(rank + (int)Quality.Green, (int)Quality.Golden));
        Count.SetNumber(gold);
    }

    public void SetSkillData(Prize prize)
    {
        var weapon = Utils.Table.Load<DRWeapon>(prize.Id);
        var colour = prize.IsEvolution ? Quality.Golden : weapon?.Type == (int)WeaponGroupType.Normal ? Quality.Blue : Quality.Green;
        Show(weapon?.Icon ?? WeaponDraw.FillerOf(prize)!.Icon, colour);
        SuperStar.Active = prize.IsEvolution;
    }

    /// <summary>Shows the gold or diamonds of another slot, as won.</summary>
    public void SetResultData(SetImageIcon slot)
    {
        (Icon.Picture, frame.Picture, Count.Text, Cur.Alpha) = (slot.Icon.Picture, slot.frame.Picture, slot.Count.Text, 0);
        HighLight.Active = true;
    }

    /// <summary>It has won, and jumps for joy.</summary>
    public void SetHighLight(float seconds)
    {
        HighLight.Active = tick.Active = true;
        Object.BringToFront(); // grown, it reaches over its neighbours
        Stage.Tweens.PunchScale(Transform, new(WonScale - 1), seconds).InRealTime();
    }

    /// <summary>Steps back, unless it has won.</summary>
    public void Dim() => Stage.Tweens.Fade(Face, HighLight.Active ? 1 : LoserAlpha, Afterglow).Ease(Ease.Linear).InRealTime();

    protected override void OnUpdated(float seconds)
    {
        Cur.Alpha = IsLit ? 1 : MathF.Max(0, Cur.Alpha - Stage.Clock.RealDelta / Afterglow);
        Face.Transform.LocalScale = new(float.Lerp(1, LitScale, Cur.Alpha));
    }

    private void Show(string icon, Quality colour)
    {
        Icon.Picture = Stage.Pictures.Find(icon);
        frame.Picture = QualityFrame.Of((int)colour);
        Cur.Alpha = 0;
    }
}
