namespace Gloamfield.Engine;

/// <summary>What fades with all that is in it, as groups of widgets do.</summary>
public interface IFaded
{
    /// <summary>From 0 (not to be seen) to 1.</summary>
    float Alpha { get; set; }
}
