namespace Gloamfield.Client.Framework;

public sealed partial class StandaloneGame
{
    /// <summary>Notes where the player is. All regions play on one server.</summary>
    public void SetContinentRegion(RegionServer region) => Util.Utils.Debugger.Log($"所在大区 {serverRegion = region}");
}
