/*
 * Tries the two locks of the client in a running TestClient: GameLock, which keeps its holders by
 * name, and WaitLock, which blocks at once and shows its root only after a delay. Stage.Run moves
 * time on, so locks that nobody releases can be seen to give up.
 */
namespace Gloamfield.Client.Tests.Framework;

/// <summary>Whatever locks the screen, the player gets it back.</summary>
public sealed class LockTests : IDisposable
{
    private readonly TestClient _client = new();

    private static GameLockComponent GameLock => ClientEntry.GameLock;

    private static GameWaitLock WaitLock => StandaloneGame.Instance!.waitLock;

    [Fact]
    public void A_named_lock_ends_by_its_name_or_its_time()
    {
        var gaveUp = 0;
        _client.Stage.Clock.Scale = 0; // a standing game must not lock the player out
        GameLock.Lock("mail");
        // Locking again under a name adds no second holder: one Unlock ends mail, or its five
        // seconds would still hold the layer at 1.1 seconds, when shop gives up.
        GameLock.Lock("mail", 5);
        GameLock.Lock("shop", 1, () => gaveUp++);

        GameLock.Unlock("mail");
        Assert.True(GameLock.lockLayer.Active);

        _client.Stage.Run(seconds: 1.1f);
        Assert.False(GameLock.lockLayer.Active);
        Assert.Equal(1, gaveUp);
        Assert.Contains("shop", Assert.Single(_client.Errors));
    }

    [Fact]
    public void Of_locks_that_give_up_together_the_youngest_goes_first()
    {
        var gone = "";
        GameLock.Lock("a", 1, () => gone += "a");
        GameLock.Lock("b", 1, () => gone += "b");

        _client.Stage.Run(seconds: 1.1f);

        Assert.Equal("ba", gone);
    }

    [Fact]
    public void One_answer_frees_nobody_who_waits_for_another()
    {
        WaitLock.Lock(0.35f);
        WaitLock.Lock(0.35f);
        // After 0.3 of the 0.35 seconds root is still hidden. One release leaves the other holder,
        // for whom root shows by 0.5 seconds.
        _client.Stage.Run(seconds: 0.3f);
        WaitLock.UnLock();
        Assert.Equal((true, false), (WaitLock.blocker.Active, WaitLock.root.Active));

        _client.Stage.Run(seconds: 0.2f);
        Assert.True(WaitLock.root.Active);
        WaitLock.UnLock();
        Assert.False(WaitLock.blocker.Active);

        WaitLock.Lock(0);
        _client.Stage.Run(seconds: 31); // nobody answers
        Assert.False(WaitLock.blocker.Active);
    }

    [Fact]
    public void A_late_or_stray_release_leaves_another_holder_his_lock()
    {
        var late = WaitLock.Hold(0);
        WaitLock.Lock(0);
        // Both holders have given up by now, so the releases below have nothing of their own left
        // to end and must not touch purchase.
        _client.Stage.Run(seconds: 31);
        var purchase = WaitLock.Hold(0);

        late.Dispose();
        late.Dispose();
        WaitLock.UnLock();
        Assert.True(WaitLock.blocker.Active);

        purchase.Dispose();
        Assert.False(WaitLock.blocker.Active);
    }

    public void Dispose() => _client.Dispose();
}
