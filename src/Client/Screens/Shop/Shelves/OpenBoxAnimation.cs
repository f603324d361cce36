/*
 * Plays one chest's opening as a chain of awaited motions: the box falls or slides into place,
 * rattles, bursts, lets the prize rise, and spins it if it is special; only then does the caller's
 * callback run. UIOpenBox calls Play once for each draw on the same objects, so each run first
 * hides what the last one left. ShowBehind ends the ceremony for the summary of ten. All motions
 * pass through Run, which gives them this component as owner, and that is how ShowBehind can stop
 * them together.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>
/// A chest falls in, rattles while light of its prize's colour grows behind it, and bursts open. The prize rises out of it; a special
/// one first spins face down.
/// </summary>
public sealed class OpenBoxAnimation : ComponentBase
{
    private const float FallHeight = 700;
    private const float ShutScale = 1.45f;
    private const float RattleTime = 0.22f;
    private const float RiseTime = 0.4f;
    private const float SpinTime = 1.1f;
    /// <summary>
    /// Has to be a whole number: the width follows |cos|, which is 1 again only after full half
    /// turns, so the prize ends at its full width.
    /// </summary>
    private const int HalfTurns = 6;

    private static readonly Vector2 ShutPlace = new(0, 20);
    private static readonly Vector2 OpenPlace = new(0, -215);
    private static readonly Vector2 PrizePlace = new(0, 245);

    /// <summary>By quality, from white.</summary>
    private static readonly Color[] Lights =
        [.. new[] { "#ffffff", "#9bf27a", "#74cbff", "#d08cff", "#ffd04e", "#ff7b7b" }.Select(static colour => Color.Parse(colour))];

    public Image box = null!;
    public Image glow = null!;
    public Image rays = null!;
    public Image flash = null!;
    public Particles itemAni = null!;
    public SceneObject confetti = null!;
    public OpenBoxPrefab prize = null!;

    private Tweens Tweens => Stage.Tweens;

    /// <summary>
    /// Quality counts from 1: 1 gives white, 6 the last colour, and anything outside that range
    /// throws.
    /// </summary>
    public static Color LightOf(int quality) => Lights[quality - 1];

    /// <param name="chest">Its picture; the open one has "-open" behind that name.</param>
    /// <param name="isFirst">For the later ones of ten it is there already, and in a hurry unless the prize is rare.</param>
    /// <param name="revealed">Called when the prize can be seen.</param>
    public void Play(string chest, ThingLook look, bool isFirst, Action revealed) => Stage.Begin(async () =>
    {
        var isRare = look.Quality >= (int)Quality.Purple;
        NoAnimation();
        glow.Tint = rays.Tint = itemAni.Tint = LightOf(look.Quality);
        (box.Picture, box.Object.Active) = (Stage.Pictures.Find(chest), true);
        // A later chest starts where Rise left the box, high and at scale 1, and slides back down
        // from there.
        await (isFirst ? FallIn() : MoveBox(ShutPlace, ShutScale, 0.14f));
        // A first rare chest rattles 2 + 2 = 4 times, 0.88 seconds; a later common one once, 0.22
        // seconds.
        await Rattle(times: (isFirst ? 2 : 1) + (isRare ? 2 : 0));

        box.Picture = Stage.Pictures.Find(chest + "-open");
        Utils.Sound.PlaySound(Audio.AudioIDType.DrawCard);
        // Set before Rise brings the prize into view, or a special piece would show its face too
        // early.
        prize.UpdateStatue(isCovered: look.IsSpecial);
        await Rise();
        if (look.IsSpecial)
            await PlaySAnimation();
        confetti.Active = isRare;
        revealed();
    });

    /// <summary>Only the light, behind all ten. A chest that is still opening is done with.</summary>
    public void ShowBehind(int quality)
    {
        // The motions go first, as one still running would write over the values reset below.
        // Flash and rotation may have been stopped midway, so they are put back by hand.
        Tweens.Kill(this);
        (flash.Alpha, box.Transform.LocalRotation) = (0, 0);
        NoAnimation();
        rays.Tint = LightOf(quality);
        rays.Object.Active = true;
        confetti.Active = quality >= (int)Quality.Purple;
    }

    private void NoAnimation() =>
        box.Object.Active = glow.Object.Active = rays.Object.Active = confetti.Active = prize.Object.Active = false;

    private TweenEnd FallIn()
    {
        (box.Transform.LocalPosition, box.Transform.LocalScale) = (ShutPlace + new Vector2(0, FallHeight), new Vector2(ShutScale));
        // The box lands, is squashed to 1.2 of its width and 0.78 of its height, and springs back.
        return Run(Tweens.Sequence(
            Tweens.MoveLocal(box.Transform, ShutPlace, 0.24f).Ease(Ease.InQuad),
            Tweens.Call(static () => Utils.Sound.PlaySound(Audio.AudioIDType.PickTreasureChest)),
            Tweens.Scale(box.Transform, ShutScale * new Vector2(1.2f, 0.78f), 0.07f),
            Tweens.Scale(box.Transform, ShutScale, 0.2f).Ease(Ease.OutBack)));
    }

    private TweenEnd MoveBox(Vector2 place, float scale, float seconds) => Run(Tweens.Together(
        Tweens.MoveLocal(box.Transform, place, seconds).Ease(Ease.OutCubic),
        Tweens.Scale(box.Transform, scale, seconds).Ease(Ease.OutBack)));

    /// <summary>Ever harder, and ends crouched for the burst.</summary>
    private TweenEnd Rattle(int times)
    {
        (glow.Object.Active, glow.Transform.LocalPosition, glow.Transform.LocalScale) = (true, ShutPlace, Vector2.Zero);
        // The sine makes two full swings for each of the times, so it ends at zero with the box
        // upright, while the swing's reach grows from 3 to 11. The squares keep the crouch small
        // until late; at the end the box stands at 1.1 of its width and 0.88 of its height.
        return Run(Tweens.Value(0, 1, times * RattleTime, share =>
        {
            box.Transform.LocalRotation = MathF.Sin(share * times * 2 * MathF.Tau) * (3 + 8 * share);
            box.Transform.LocalScale = ShutScale * new Vector2(1 + 0.1f * share * share, 1 - 0.12f * share * share);
            glow.Transform.LocalScale = new Vector2(share);
        }));
    }

    private TweenEnd Rise()
    {
        rays.Object.Active = prize.Object.Active = true;
        (prize.Transform.LocalPosition, prize.Transform.LocalScale) = (ShutPlace, new Vector2(0.2f));
        Burst();
        // Not awaited: the box sinks while the prize rises, and both take RiseTime.
        MoveBox(OpenPlace, 1, RiseTime);
        return Run(Tweens.Together(
            Tweens.MoveLocal(prize.Transform, PrizePlace, RiseTime).Ease(Ease.OutBack),
            Tweens.MoveLocal(glow.Transform, PrizePlace, RiseTime).Ease(Ease.OutBack),
            Tweens.Scale(prize.Transform, 1, RiseTime).Ease(Ease.OutBack)));
    }

    private async Task PlaySAnimation()
    {
        // Narrowing to nothing and widening again looks like a turn about the upright axis; InQuad
        // lets it start slowly and end fast.
        await Run(Tweens.Value(0, HalfTurns * MathF.PI, SpinTime, angle => prize.Transform.LocalScale = new(MathF.Abs(MathF.Cos(angle)), 1))
            .Ease(Ease.InQuad));
        // The cover comes off at full width, hidden by the flash of the second burst.
        prize.UpdateStatue(isCovered: false);
        Utils.Sound.PlaySound(Audio.AudioIDType.EquipmentSynthesis);
        Burst();
        await Run(Tweens.PunchScale(prize.Transform, new Vector2(0.3f), 0.3f));
    }

    private void Burst()
    {
        itemAni.Play();
        // Not awaited, so the flash fades while the caller's next motion already runs.
        Run(Tweens.Value(0.7f, 0, 0.3f, alpha => flash.Alpha = alpha));
    }

    private TweenEnd Run(Tween motion) => motion.InRealTime().OwnedBy(this).WhenDone;
}
