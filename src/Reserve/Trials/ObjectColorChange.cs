using Gloamfield.Engine;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Reserve.Trials;

/// <summary>Shows how a puppet looks when it is lit up: the key A lights it, and the light fades in a second.</summary>
public sealed class ObjectColorChange : GameComponent
{
    public Skeleton skeletalAnimRD = null!;
    public Color ToColor = Color.White;

    protected override void OnUpdated(float seconds)
    {
        if (Stage.Input.WasPressed(Key.A))
            AutoKillTweener(Stage.Tweens.Value(this, 1, 0, 1, static (self, fill) => self.Fill(fill)));
    }

    private void Fill(float fill)
    {
        ToColor = ToColor.WithAlpha(fill);
        Stage.Log.Info(ToColor.ToString());
        skeletalAnimRD.Flash = fill;
    }
}
