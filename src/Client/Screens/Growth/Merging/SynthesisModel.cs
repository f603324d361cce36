namespace Gloamfield.Client.Screens.Growth;

/// <summary>Something that a merge screen lists: gear, one prop of a stack, or a charm.</summary>
public sealed class SynthesisModel(SynModel stuff) : RecyclerBaseModel
{
    public SynModel Stuff { get; } = stuff;

    /// <summary>It can be merged now.</summary>
    public bool RedDot { get; init; }

    /// <summary>It is of no use for the merge that is being put together.</summary>
    public bool IsLocked { get; init; }
}
