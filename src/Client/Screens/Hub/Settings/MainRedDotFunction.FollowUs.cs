namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>The thanks for following us have not been claimed.</summary>
    public bool FollowUsRedDot() => Global.storageData.FollowUsAwardTimes < 1;
}
