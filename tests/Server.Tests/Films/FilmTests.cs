/*
 * Checks what a player gets for watching films, for following and for the practice task. The tests
 * send calls as a client would, and two of them set the film count directly to stand just before
 * or on a step. Rewards shows what the latest call paid, so it is read right after the call in
 * question. Wait moves the player on by days where a limit has to open again, or must not.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Films;

public class FilmTests
{
    private const int WithPrivilege = 3; // reached with six films

    [Fact]
    public async Task The_track_counts_81_films_a_day_and_refuses_none()
    {
        await using var player = await Start();
        for (var i = 0; i < 83; i++)
            await player.Call(CallNames.RpcAdvertisementTotal, Request(ActivityAction.Report));
        await player.Wait(days: 1);

        var reply = await player.Call(CallNames.RpcAdvertisementTotal, Request(ActivityAction.Report));

        // Of the 83 reports on the first day 81 count, and the one on the next day makes 82. The
        // surplus two are accepted without a refusal.
        Assert.Equal(82, reply.Info.Times);
    }

    /// <summary>
    /// Five films are one short of the step, so both actions are refused as unfinished. The other
    /// cases have enough films, so their refusal can come only from the step or the action.
    /// </summary>
    [Theory]
    [InlineData(ActivityAction.Reward, WithPrivilege, 5, err.PreNotFinish)]
    [InlineData(ActivityAction.Active, WithPrivilege, 5, err.PreNotFinish)]
    [InlineData(ActivityAction.Active, 1, 6, err.BadInput)] // has no privilege
    [InlineData(ActivityAction.Reward, 999, 6, err.BadInput)]
    [InlineData(ActivityAction.None, 1, 6, err.BadInput)]
    public async Task A_step_gives_only_what_it_has_and_only_when_reached(ActivityAction action, int step, int films, err refusal)
    {
        await using var player = await Start();
        await player.Change<AdvertisementTotal>(track => track.Times = films);

        Assert.Equal(refusal, await player.Try(CallNames.RpcAdvertisementTotal, Request(action, step)));
    }

    [Fact]
    public async Task A_step_pays_once_and_unlocks_its_privilege_once()
    {
        await using var player = await Start();
        var step = Tables.Find<DRAdCumulative>(WithPrivilege)!;
        // Exactly the needed number must do; the step does not ask for one more.
        await player.Change<AdvertisementTotal>(track => track.Times = step.AdNumber);

        await player.Call(CallNames.RpcAdvertisementTotal, Request(ActivityAction.Reward, step.Id));
        Assert.Equal(step.Reward, player.Rewards);
        // Reward and privilege are marked as taken separately, so collecting the first must not
        // block the second. Each is refused when asked for again.
        await player.Call(CallNames.RpcAdvertisementTotal, Request(ActivityAction.Active, step.Id));
        Assert.Equal(1, await player.Read(static state => state.Perks.Times(Perk.ShopFreeGoldCount)));

        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.RpcAdvertisementTotal, Request(ActivityAction.Reward, step.Id)));
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.RpcAdvertisementTotal, Request(ActivityAction.Active, step.Id)));
    }

    [Fact]
    public async Task Following_pays_what_the_table_says_and_once_in_a_life()
    {
        await using var player = await Start();
        // The client names its own reward here, and the server must pay the amount from its table
        // and ignore the claim.
        var greedy = new ClientReward("""{"203001":"999999"}""", "FollowUs:203001");

        await player.Call(CallNames.RpcAdvertisementClientReward, greedy);
        Assert.Equal(new() { [ItemIds.Diamonds] = Tables.Constant(TableDefine.ConstType.FollowUsDiamonds) }, player.Rewards);

        await player.Wait(days: 1);
        // Neither a new day nor another number after the colon makes it a new reward.
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.RpcAdvertisementClientReward, greedy with { Reason = "FollowUs:1" }));
    }

    /// <summary>
    /// The cases are a known word without a number, one with something that is no number, and an
    /// unknown word in the right form.
    /// </summary>
    [Theory]
    [InlineData("FollowUs")]
    [InlineData("FollowUs:many")]
    [InlineData("Birthday:1")]
    public async Task A_reason_that_nobody_knows_pays_nothing(string reason)
    {
        await using var player = await Start();

        Assert.Equal(err.BadInput, await player.Try(CallNames.RpcAdvertisementClientReward, new ClientReward("{}", reason)));
    }

    [Fact]
    public async Task The_practice_task_books_once_a_day_and_what_is_booked_is_collected_once()
    {
        await using var player = await Start();
        // The task only books diamonds; nothing is paid until RpcOfferwallChange collects them.
        await player.Call(CallNames.rpc_offerwall_task);
        Assert.Empty(player.Rewards);
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.rpc_offerwall_task));
        await player.Wait(days: 1);
        await player.Call(CallNames.rpc_offerwall_task);

        await player.Call(CallNames.RpcOfferwallChange);
        // The bookings of both days are paid together.
        Assert.Equal(new() { [ItemIds.Diamonds] = 40 }, player.Rewards);
        // The second reply still reports 40, but nothing is paid again, as the empty rewards show.
        Assert.Equal(new() { ["offerwall"] = 40 }, await player.Call(CallNames.RpcOfferwallChange));
        Assert.Empty(player.Rewards);
    }

    [Fact]
    public async Task A_server_without_the_practice_store_has_no_practice_task()
    {
        await using var player = await Start(setUp: static options => options with { PracticeStore = false });

        Assert.Equal(err.NotOpen, await player.Try(CallNames.rpc_offerwall_task));
    }

    private static ReqAdvertisementTotal Request(ActivityAction action, int step = 0) => new() { Action = action, Extra = step };
}
