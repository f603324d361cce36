namespace Gloamfield.Shared.Schema.Records;

/// <summary>The tutorial steps that the player has finished.</summary>
public sealed class GuideDataObject
{
    public List<int> guideIds = [];
}
