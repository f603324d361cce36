using System.Numerics;
using Gloamfield.Client.Util;
using Gloamfield.Engine;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Ui;

// Clips that follow each other, and the puppet's colour.
public sealed partial class UISkeletal
{
    private Tween _fade;
    private Tween _wait;
    private string? _followUp;

    public Skeleton GetSkeletalGraphic() => Puppet;

    /// <param name="isUseLastActionTime">It goes on from where the clip before it had come to.</param>
    /// <returns>Whether the puppet has such a clip.</returns>
    public bool PlayAnimation(string animationName, bool isLoop, bool isUseLastActionTime = false, Action? cb = null)
    {
        if (isLoop && Puppet.Playing == animationName && Puppet.IsPlaying)
            return true;
        var time = Puppet.Time;
        if (!Puppet.Play(animationName, isLoop, cb == null ? null : _ => cb()))
            return false;
        if (isUseLastActionTime)
            Puppet.Time = time % GetActionTime(animationName);
        return true;
    }

    /// <summary>Plays one clip for so many seconds, and then loops another.</summary>
    public void PlayForTime(string animationName, float durationTime, string toTimePlayAnimationName, bool isLoop, bool syncCurSkeletalTime)
    {
        if (!PlayAnimation(animationName, isLoop, syncCurSkeletalTime))
            return;
        _followUp = toTimePlayAnimationName;
        _wait.Kill();
        _wait = Stage.Tweens.Pause(durationTime).OwnedBy(this).OnDone(PlayToTimeAnimation);
    }

    /// <summary>Goes on to that other clip now.</summary>
    public void PlayToTimeAnimation()
    {
        if (_followUp != null)
            PlayAnimation(_followUp, isLoop: true, isUseLastActionTime: true);
        _followUp = null;
    }

    /// <summary>The seconds that a clip lasts.</summary>
    public float GetActionTime(string actionName)
    {
        if (!Puppet.Has(actionName))
            Utils.Debugger.LogError($"no find action:{actionName} go:{Object.Name}");
        return Puppet.LengthOf(actionName);
    }

    public string GetCurAction()
    {
        if (Puppet.Playing == null)
            Utils.Debugger.LogError($"在Skeletal({Puppet.Object.Name}) 中,没有找到动画");
        return Puppet.Playing ?? "";
    }

    /// <summary>Steps forward into the light, or back into the shade.</summary>
    public void SetShow(bool show)
    {
        Transform.LocalScale = new Vector2(show ? 1.1f : 0.9f);
        SetColor(show ? Color.White : new Color(128, 128, 128));
    }

    /// <summary>Its alpha stays as it is.</summary>
    public void SetColor(Color color) => Puppet.Tint = color with { A = Puppet.Tint.A };

    public void SetAlpha(float alpha) => Puppet.Tint = Puppet.Tint.WithAlpha(alpha);

    public void SetGray(bool gray) => Puppet.Grey = gray ? 1 : 0;

    /// <summary>A fade that still runs ends without its call.</summary>
    public void FadeTo(float targetAlpha, float useTime, Action? callback = null)
    {
        _fade.Kill();
        _fade = Stage.Tweens.Fade(Puppet, targetAlpha, useTime).OwnedBy(this).OnDone(() => callback?.Invoke());
    }
}
