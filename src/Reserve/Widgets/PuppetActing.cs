using Gloamfield.Engine;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Reserve.Widgets;

/// <summary>Clips of a puppet on a screen that follow each other, and its colour.</summary>
public static class PuppetActing
{
    extension(UISkeletal actor)
    {
        public Skeleton GetSkeletalGraphic() => actor.Puppet;

        /// <param name="isUseLastActionTime">It goes on from where the clip before it had come to.</param>
        /// <returns>Whether the puppet has such a clip.</returns>
        public bool PlayAnimation(string animationName, bool isLoop, bool isUseLastActionTime = false, Action? cb = null)
        {
            var puppet = actor.Puppet;
            if (isLoop && puppet.Playing == animationName && puppet.IsPlaying)
                return true;
            var time = puppet.Time;
            if (!puppet.Play(animationName, isLoop, cb == null ? null : _ => cb()))
                return false;
            if (isUseLastActionTime)
                puppet.Time = time % actor.GetActionTime(animationName);
            return true;
        }

        /// <summary>Plays one clip for so many seconds, and then loops another.</summary>
        public void PlayForTime(
            string animationName, float durationTime, string toTimePlayAnimationName, bool isLoop, bool syncCurSkeletalTime)
        {
            if (!actor.PlayAnimation(animationName, isLoop, syncCurSkeletalTime))
                return;
            var cue = actor.Object.GetOrAdd<PuppetCue>();
            cue.FollowUp = toTimePlayAnimationName;
            cue.Wait.Kill();
            cue.Wait = actor.Stage.Tweens.Pause(durationTime).OwnedBy(actor).OnDone(actor.PlayToTimeAnimation);
        }

        /// <summary>Goes on to that other clip now.</summary>
        public void PlayToTimeAnimation()
        {
            var cue = actor.Object.GetOrAdd<PuppetCue>();
            if (cue.FollowUp != null)
                actor.PlayAnimation(cue.FollowUp, isLoop: true, isUseLastActionTime: true);
            cue.FollowUp = null;
        }

        /// <summary>The seconds that a clip lasts.</summary>
        public float GetActionTime(string actionName)
        {
            if (!actor.Puppet.Has(actionName))
                Utils.Debugger.LogError($"no find action:{actionName} go:{actor.Object.Name}");
            return actor.Puppet.LengthOf(actionName);
        }

        public string GetCurAction()
        {
            if (actor.Puppet.Playing == null)
                Utils.Debugger.LogError($"在Skeletal({actor.Puppet.Object.Name}) 中,没有找到动画 (it has no such animation)");
            return actor.Puppet.Playing ?? "";
        }

        /// <summary>Steps forward into the light, or back into the shade.</summary>
        public void SetShow(bool show)
        {
            actor.Transform.LocalScale = new Vector2(show ? 1.1f : 0.9f);
            actor.SetColor(show ? Color.White : new Color(128, 128, 128));
        }

        /// <summary>Its alpha stays as it is.</summary>
        public void SetColor(Color color) => actor.Puppet.Tint = color with { A = actor.Puppet.Tint.A };

        public void SetAlpha(float alpha) => actor.Puppet.Tint = actor.Puppet.Tint.WithAlpha(alpha);

        public void SetGray(bool gray) => actor.Puppet.Grey = gray ? 1 : 0;

        /// <summary>A fade that still runs ends without its call.</summary>
        public void FadeTo(float targetAlpha, float useTime, Action? callback = null)
        {
            var cue = actor.Object.GetOrAdd<PuppetCue>();
            cue.Fade.Kill();
            cue.Fade = actor.Stage.Tweens.Fade(actor.Puppet, targetAlpha, useTime).OwnedBy(actor).OnDone(() => callback?.Invoke());
        }
    }

    /// <summary>What the puppet does at the moment.</summary>
    private sealed class PuppetCue : Component
    {
        public Tween Fade;
        public Tween Wait;
        public string? FollowUp;
    }
}
