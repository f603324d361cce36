/*
 * Serves as its own awaiter: a running tween's state stores the continuation, and GetResult turns
 * a kill into an OperationCanceledException for whoever was waiting.
 */
using System.Runtime.CompilerServices;

namespace Gloamfield.Engine.Motion;

/// <summary>The end of a tween, to be awaited.</summary>
public readonly struct TweenEnd(Tween tween) : INotifyCompletion
{
    public bool IsCompleted => !tween.IsRunning;

    public TweenEnd GetAwaiter() => this;

    public void OnCompleted(Action continuation) => tween.State!.Awaiting += continuation;

    public void GetResult()
    {
        if (tween.WasKilled)
            throw new OperationCanceledException("The tween was killed");
    }
}
