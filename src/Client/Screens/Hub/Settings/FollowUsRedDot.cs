namespace Gloamfield.Client.Screens.Hub;

/// <summary>The thanks for following us wait. The menu shows this dot too, so not before there is a way to them.</summary>
public sealed class FollowUsRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.FollowUs;

    public override bool ShowRedDot(int para) =>
        ClientEntry.Global.FuncUnLock(Function.Followup) && MainRedDotFunction.Instance.FollowUsRedDot();
}
