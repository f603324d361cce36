using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Tells when the puppet on its object goes from one clip to another. Clips are named by <see cref="HashOf"/>.</summary>
public sealed class AnimatorState : Component
{
    public Action<int>? EnterStateCallBack;
    public Action<int>? ExitStateCallBack;

    private Skeleton? _puppet;
    private string? _state;

    /// <summary>The same number for a clip in every run.</summary>
    public static int HashOf(string clip) => clip.Aggregate(17, static (hash, letter) => unchecked(hash * 31 + letter));

    protected override void OnWoken() => _puppet = Get<Skeleton>();

    protected override void OnLateUpdated(float seconds)
    {
        var (before, now) = (_state, _puppet?.Playing);
        if (now == before)
            return;
        _state = now;
        if (before != null)
            ExitStateCallBack?.Invoke(HashOf(before));
        if (now != null)
            EnterStateCallBack?.Invoke(HashOf(now));
    }
}
