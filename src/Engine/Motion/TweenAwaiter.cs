/*
 * Lets await resume at once when the tween has ended or was killed; OnCompleted needs a live
 * state, so IsCompleted must be asked first.
 */
using System.Runtime.CompilerServices;

namespace Gloamfield.Engine.Motion;

/// <summary>What the compiler needs for "await tween".</summary>
public readonly struct TweenAwaiter(Tween tween) : INotifyCompletion
{
    public bool IsCompleted => !tween.IsRunning;

    public void OnCompleted(Action continuation) => tween.State!.Awaiting += continuation;

    public void GetResult()
    {
        if (tween.WasKilled)
            throw new OperationCanceledException("The tween was killed");
    }
}
