using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Tests.Tables;

/// <summary>Collects what the tables complain about. Its tests run one after another, since they share that log.</summary>
[Collection("Table log")]
public abstract class TableLogFixture : IDisposable
{
    private readonly Action<string> _usual = TableLog.Error;

    protected TableLogFixture() => TableLog.Error = Complaints.Add;

    protected List<string> Complaints { get; } = [];

    public void Dispose() => TableLog.Error = _usual;
}
