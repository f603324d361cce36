namespace Gloamfield.Client.Framework;

/// <summary>Data of one kind has changed since the last such notice.</summary>
public sealed class GlobalDataUpdatedEventArgs : ClientEventArgsBase<GlobalDataUpdatedEventArgs>
{
    /// <summary>The changed data type's name.</summary>
    public string Name { get; private set; } = "";

    /// <summary>The changes, oldest first.</summary>
    public IReadOnlyList<object?> Data { get; private set; } = [];

    public void Set(string name, IReadOnlyList<object?> data) => (Name, Data) = (name, data);

    public override void Clear() => Set("", []);
}
