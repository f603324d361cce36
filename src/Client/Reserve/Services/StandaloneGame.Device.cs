using Gloamfield.Client.Platform;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Framework;

public sealed partial class StandaloneGame
{
    private const string UserIdentifierKey = nameof(UserIdentifierKey);

    /// <summary>Names this machine to a limit on play time. It is made when first asked for, and is no key to the account.</summary>
    public static string UserIdentifier
    {
        get
        {
            var settings = ClientEntry.Setting;
            if (!settings.HasSetting(UserIdentifierKey))
            {
                settings.SetString(UserIdentifierKey, $"{Guid.NewGuid():n}-{Utils.TimeHelp.CurTime}");
                settings.Save();
            }

            return settings.GetString(UserIdentifierKey);
        }
    }

    /// <summary>Starts the limit on play time, which only the other store asks for.</summary>
    public void BeginAntiAddiction()
    {
        if (platfrom == PlatformType.OtherStore)
            ChannelLogic.BeginAntiAddiction();
    }

    /// <summary>Notes where the player is. All regions play on one server.</summary>
    public void SetContinentRegion(RegionServer region) => Utils.Debugger.Log($"所在大区 {serverRegion = region}");
}
