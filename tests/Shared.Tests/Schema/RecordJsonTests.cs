/*
 * Checks how RecordJson writes and reads plain records, whose fields keep their C# names and
 * order.
 */
using Gloamfield.Shared.Schema.Records;

namespace Gloamfield.Shared.Tests.Schema;

public class RecordJsonTests
{
    [Fact]
    public void Writes_every_set_field_in_order_with_plain_numbers()
    {
        // Counters at 0 are written too, unlike in the protobuf messages; a field that is null,
        // such as gaid, is left out.
        var text = RecordJson.Write(new ServerStorageData { LastClearTime = 1700000000, WatchADTimestampList = [5, 6] });

        Assert.StartsWith("""{"LastClearTime":1700000000,"levelDoubleRewardCount":0,"levelPassDoubleIntervalCount":0,""", text);
        Assert.Contains("""
            "TodayADCount":0,"WatchADTimestampList":[5,6],"TalentAdTotalTimes":0
            """, text);
        Assert.EndsWith("""
            "LimitGiftAd":0,"vpnUser":false}
            """, text); // gaid is not set
    }

    [Fact]
    public void Reads_a_record_of_another_version()
    {
        // An unknown field is skipped, and a list missing from the text is empty rather than null.
        var record = RecordJson.Read<ServerStorageData>("""{"TodayADCount":3,"fromTheFuture":[1],"gaid":"x"}""");

        Assert.Equal((3, "x"), (record.TodayADCount, record.gaid));
        Assert.Empty(record.WatchADTimestampList);
    }
}
