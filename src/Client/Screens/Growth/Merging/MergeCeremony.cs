/*
 * Reveals a merge's result with a sound, a tinted light and a flash that one tween grows and
 * fades. IsRevealed reads the active state of the ceremony object, which Reveal and Hide switch,
 * so no separate flag has to be kept in step.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The moment at which things have come together: a flash, then the result in the light of its colour.</summary>
public sealed class MergeCeremony : UiPart
{
    private const float FlashSeconds = 0.45f;

    /// <summary>By quality, from white.</summary>
    private static readonly Color[] Lights = Array.ConvertAll(
        ["#ffffff90", "#a6f06aa0", "#74cbffa0", "#d9a6ffb0", "#ffd94eb0", "#ff7b7bb0"], static colour => Color.Parse(colour));

    public SceneObject ceremony = null!;
    public SceneObject confetti = null!;
    public Image light = null!;
    public Image flash = null!;

    public bool IsRevealed => ceremony.Active;

    public void Hide() => ceremony.Active = false;

    public void Reveal(int quality)
    {
        Utils.Sound.PlaySound(Audio.AudioIDType.EquipmentSynthesis);
        // Qualities count from 1, so 1 takes the first light; 0 or anything above 6 throws.
        light.Tint = Lights[quality - 1];
        confetti.Active = quality >= (int)Quality.Purple;
        ceremony.Active = flash.Object.Active = true;
        Stage.Tweens.Value(0, 1, FlashSeconds, Flash).Ease(Ease.OutCubic).InRealTime().OwnedBy(this);
    }

    /// <summary>
    /// The scale grows from 0.4 to 3.4 while alpha falls from 1 to 0.
    /// </summary>
    private void Flash(float share) => (flash.Transform.LocalScale, flash.Alpha) = (new(0.4f + share * 3), 1 - share);
}
