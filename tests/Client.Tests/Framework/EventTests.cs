/*
 * Checks two services that run with the frames of the stage: notices of changed data, which are
 * gathered and sent together, and conditions, which are waited for until they hold, run out of
 * time or lose their owner. Both tests of conditions register through a local Wait, and everything
 * heard goes into one list, whose order is what the assertions compare.
 */
namespace Gloamfield.Client.Tests.Framework;

public sealed class EventTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so every test has its own client and an empty
    /// list.
    /// </summary>
    private readonly TestClient _client = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void Notices_of_changed_data_go_out_together()
    {
        ClientEntry.Event.Subscribe(GlobalDataUpdatedEventArgs.EventId, (_, args) =>
        {
            var update = (GlobalDataUpdatedEventArgs)args;
            _heard.Add($"{update.Name}:{string.Join(',', update.Data)}");
        });
        ClientEntry.Event.Subscribe(GlobalDataUpdatedEventArgs.EventId, (_, _) => throw new InvalidOperationException("on purpose"));
        DataContainerUpdateEventManager.AddEvent("Gold", 1);
        DataContainerUpdateEventManager.AddEvent("Pets", 2);
        DataContainerUpdateEventManager.AddEvent("Gold", 3);

        // Posting sends nothing by itself, however often it is called. The handlers run in the
        // next step.
        for (var i = 0; i < 5; i++)
        {
            Assert.Empty(_heard);
            DataContainerUpdateEventManager.PostAllEvent();
        }

        _client.Stage.Step();
        Assert.Equal(["Gold:1,3", "Pets:2"], _heard);
        // The failing handler is called once for each of the two names. It reports two errors and
        // keeps neither notice from the other handler.
        Assert.Equal(2, _client.Errors.Count);
    }

    [Fact]
    public void Conditions_end_by_themselves_by_time_or_with_their_owner()
    {
        var holds = false;
        var owner = _client.Add<AsynConditionComponent>();
        Wait("met", () => holds, this, 0);
        Wait("late", () => false, this, 0.5f);
        Wait("orphaned", () => false, owner, 0);
        _client.Stage.Run(seconds: 0.2f);
        Assert.Empty(_heard);

        holds = true;
        _client.Stage.Step();
        // "met" has ended in the step before, and "late" still has time left, so the owner's end
        // comes between them.
        owner.Object.DestroyNow();
        _client.Stage.Run(seconds: 1);

        Assert.Equal(["met", "orphaned", "late"], _heard);

        void Wait(string name, Func<bool> condition, object waiting, float timeout)
        {
            ClientEntry.AsynCondition.AddCondition(condition, name);
            ClientEntry.AsynCondition.EndCondition(() => _heard.Add(name), waiting, timeout);
        }
    }

    [Fact]
    public void A_condition_that_fails_or_starts_another_wait_keeps_no_other_from_its_end()
    {
        Wait(() => throw new InvalidOperationException("on purpose"), "failing", timeout: 0.5f);
        Wait(() =>
        {
            Wait(() => true, "later");
            return true;
        }, "first");

        _client.Stage.Step();
        Assert.Equal(["first"], _heard);
        _client.Stage.Run(seconds: 1);

        Assert.Equal(["first", "later", "failing"], _heard);
        // The failing condition ends only by its timeout, about half a second later, yet its
        // exception is reported once.
        Assert.Single(_client.Errors);

        void Wait(Func<bool> condition, string name, float timeout = 0)
        {
            ClientEntry.AsynCondition.AddCondition(condition, name);
            ClientEntry.AsynCondition.EndCondition(() => _heard.Add(name), this, timeout);
        }
    }

    public void Dispose() => _client.Dispose();
}
