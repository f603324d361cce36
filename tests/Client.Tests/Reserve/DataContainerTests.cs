/*
 * Changes the reserve's data containers and checks both what they hold and what they announce. The
 * constructor subscribes _changes to the update event and fills the Role table that static rows
 * are looked up in; Notices sends out the waiting events and returns what was heard.
 */
using Gloamfield.Reserve.Data;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class DataContainerTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly List<object?> _changes = [];

    public DataContainerTests()
    {
        ClientEntry.Event.Subscribe(
            GlobalDataUpdatedEventArgs.EventId, (_, args) => _changes.AddRange(((GlobalDataUpdatedEventArgs)args).Data));
        ClientEntry.DataTable.Create("Role")!.Fill(File.ReadAllText(_client.Stage.Content.PathOf("Index/Tables/Role", ".txt")));
    }

    [Fact]
    public void Records_keep_the_row_that_they_came_with()
    {
        var heroes = new DataBindingContainer<Record, DRRole>();
        Record first = new(2), second = new(1), stranger = new(99);
        heroes.UpdateData(7, first);
        heroes.UpdateData(8, new Record(2));
        // Key 7 came with row 2 and now gets a record of row 1: the record is replaced, the row
        // stays 2.
        heroes.UpdateData(7, second);
        heroes.UpdateData(9, stranger);
        heroes.DeleteData(9);

        Assert.Equal((second, 2, 7), (heroes.GetPbData(7), heroes.GetStaticData(7)!.Id, heroes.GetIdByStaticId(2)));
        Assert.Equal((false, -1), (heroes.HasData(9), heroes.GetIdByStaticId(99)));
        Assert.Contains("99", Assert.Single(_client.Errors));
        // The stranger has no row 99, so it is logged and not announced. Records compare by value,
        // which lets a new Record(2) match.
        Assert.Equal([first, new Record(2), second], Notices());
    }

    [Fact]
    public void Every_change_is_told()
    {
        var names = new StringKeyValueContainer<string>();
        names.UpdateData("a", "Pip");
        names.RemoveData("b");
        var single = new SingleDataContainer<string>("Wren");
        single.UpdateData(null);
        single.Refresh();

        // Removing the missing key b still announces the whole dictionary. The null update and
        // Refresh together give one notice, which still carries Wren.
        Assert.Equal(["Pip", names.GetAllDatasDictionary(), "Wren"], Notices());
    }

    public void Dispose() => _client.Dispose();

    private List<object?> Notices()
    {
        for (var i = 0; i < 5; i++)
            DataContainerUpdateEventManager.PostAllEvent();
        // Posted events reach the subscriber during a step of the stage, so the list must not be
        // read before it.
        _client.Stage.Step();
        return _changes;
    }

    private sealed record Record(int StaticId) : IStaticRecord;
}
