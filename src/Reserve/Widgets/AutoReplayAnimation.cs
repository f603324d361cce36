using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Reserve.Widgets;

/// <summary>Lets the puppet on its object begin its first clip anew each time it is shown.</summary>
public sealed class AutoReplayAnimation : Component
{
    protected override void OnEnabled()
    {
        if (Get<Skeleton>() is { Clip: { } clip } puppet)
            puppet.Play(clip);
    }
}
