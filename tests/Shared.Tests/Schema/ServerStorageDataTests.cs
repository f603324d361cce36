/*
 * Checks the daily reset by reflection, so a new int counter is covered without a change here: it
 * must be cleared by BeginDay or be named in Lasting.
 */
using Gloamfield.Shared.Schema.Records;

namespace Gloamfield.Shared.Tests.Schema;

public class ServerStorageDataTests
{
    /// <summary>
    /// Compared as a sequence, so the names must stand in the order of the record's fields.
    /// </summary>
    private static readonly string[] Lasting = ["turnTableAccAdCount", "FollowUsAwardTimes", "TalentAdCdTimes"];

    [Fact]
    public void A_new_day_sets_every_counter_back_that_is_not_meant_to_last()
    {
        var counters = typeof(ServerStorageData).GetFields().Where(static field => field.FieldType == typeof(int)).ToList();
        var record = new ServerStorageData();
        counters.ForEach(field => field.SetValue(record, 7));

        record.BeginDay(now: 1_800_000_000);

        Assert.Equal(Lasting, counters.Where(field => (int)field.GetValue(record)! != 0).Select(static field => field.Name));
        Assert.Equal(1_800_000_000, record.LastClearTime);
    }
}
