/*
 * Tests how a player learns talents and what a learned key talent brings in battle. Each test
 * starts its own player, writes progress, level or currency straight into the state, sends a
 * request and then compares the answer with what is stored and owned. Talents form two tracks
 * under one call: a step not yet reached on the common track costs gold or a video, a step already
 * passed there asks for its key talent, which costs crystals.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Talents;

public class TalentTests
{
    [Theory] // step 3 needs level 2 and 400 gold; steps 6 and 16 have key talents for 5 and 20 crystals
    [InlineData(2, 0, 2, 400, 3, 0, null, 3, 0, 0)]
    [InlineData(2, 0, 2, 399, 3, 0, err.GoldNotEnough, 2, 0, 399)]
    [InlineData(2, 0, 1, 400, 3, 0, err.LevelNotEnough, 2, 0, 400)]
    [InlineData(2, 0, 9, 999, 4, 0, err.PreNotFinish, 2, 0, 999)]
    [InlineData(2, 0, 9, 999, 2, 0, err.AlreadyRecieved, 2, 0, 999)]
    [InlineData(2, 0, 2, 7, 3, 1, null, 3, 0, 7)]
    [InlineData(10, 0, 9, 7, 11, 1, err.NotAllowed, 10, 0, 7)]
    [InlineData(2, 0, 2, 400, 3, 2, err.BadInput, 2, 0, 400)]
    [InlineData(120, 116, 60, 400, 121, 0, err.BadInput, 120, 116, 400)]
    [InlineData(16, 0, 9, 25, 6, 0, null, 16, 6, 20)]
    [InlineData(16, 0, 9, 4, 6, 0, err.CostNotEnough, 16, 0, 4)]
    [InlineData(16, 0, 9, 25, 6, 1, err.NotAllowed, 16, 0, 25)]
    [InlineData(16, 0, 9, 25, 16, 0, err.PreNotFinish, 16, 0, 25)]
    [InlineData(16, 6, 9, 25, 6, 0, err.AlreadyRecieved, 16, 6, 25)]
    [InlineData(16, 6, 9, 25, 16, 0, null, 16, 16, 5)]
    public async Task Both_tracks_are_climbed_in_order_and_paid(
        int commons, int special, int level, int held, int step, int video, err? refusal, int commonsAfter, int specialAfter, int left)
    {
        await using var player = await Start();
        // The same rule picks the track: with Commons at 16, step 6 is already passed and means
        // the key talent, so 25 crystals become 20. Step 3 with Commons at 2 is paid in gold.
        var currency = step <= commons ? ItemIds.Crystals : ItemIds.Gold;
        await player.Change<EvolveData>(progress => (progress.Commons, progress.Special) = (commons, special));
        await player.Change(state => state.Wallet.Level = level);
        await player.Set(currency, held);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_up_evolve, Request(step, video)));

        // Comparing the whole stored state shows that a refused request moved neither track.
        Assert.Equal(new EvolveData { Commons = commonsAfter, Special = specialAfter }, await player.Stored<EvolveData>());
        Assert.Equal(left, await player.Owned(currency));
        // A key talent counts for both kinds of task, a common one for the first kind only.
        var keys = specialAfter > special ? 1 : 0;
        Assert.Equal(commonsAfter - commons + keys, await player.Counted(TaskMainType.UnlockTalentCount));
        Assert.Equal(keys, await player.Counted(TaskMainType.UnlockBigTalentCount));
    }

    [Fact]
    public async Task Videos_for_talents_run_out_until_the_next_day()
    {
        await using var player = await Start();
        for (var i = 0; i < Tables.Constant(TableDefine.ConstType.TalentAdTimesMaxLimit); i++)
        {
            await player.Call(CallNames.rpc_up_evolve, Request(1, video: 1));
            // Step 1 has to be open again, or the next request would no longer ask for a new
            // common step and would use up no video.
            await player.Change<EvolveData>(progress => progress.Commons = 0);
        }

        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.rpc_up_evolve, Request(1, video: 1)));
        await player.Wait(days: 1);
        Assert.Null(await player.Try(CallNames.rpc_up_evolve, Request(1, video: 1)));
    }

    [Theory] // the key talent of step 96 finds a drawing for every 500 enemies
    [InlineData(1, 86, 1500, 0)]
    [InlineData(1, 96, 1499, 2)]
    [InlineData(1, 96, 9000, 4)]
    [InlineData(3001, 86, 0, 0)]
    [InlineData(3001, 96, 0, 4)] // it reports no kills
    [InlineData(5001, 96, 0, 4)]
    [InlineData(5001, 96, 0, 0, 5)] // no time for 500
    public async Task A_battle_pays_the_drawings_that_a_key_talent_can_have_found(
        int level, int special, int kills, int kept, int seconds = 600)
    {
        await using var player = await Start(passed: 6);
        // With Special at 86 the key talent of step 96 is not learned yet, so those rows keep
        // nothing.
        await player.Change<EvolveData>(progress => (progress.Commons, progress.Special) = (96, special));
        var report = await player.Fight(level, won: false, seconds);
        report.LevelKill = kills;
        // The report claims 1 + 3 = 4 drawings. 1499 kills allow 1499 / 500 = 2 of them; 9000
        // would allow 18, so the 4 are kept.
        report.DropItem.Add(new Dictionary<int, int> { [213001] = 1, [213002] = 3 });

        await player.Call<object>(level == 1 ? nameof(CallNames.RpcLevelSettle) : nameof(CallNames.RpcDayActivityDone), report);

        // The sum is checked because it does not matter which of the two drawings is cut.
        Assert.Equal(kept, await player.Owned(213001) + await player.Owned(213002));
    }

    private static string Request(int step, int video) => $$"""{"evolve":"{{step}}","ad":"{{video}}"}""";
}
