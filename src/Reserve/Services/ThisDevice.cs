namespace Gloamfield.Reserve.Services;

/// <summary>What a store may want to know of this machine and its player.</summary>
public static class ThisDevice
{
    private const string UserIdentifierKey = nameof(UserIdentifierKey);

    extension(StandaloneGame game)
    {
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
            if (game.platfrom == StandaloneGame.PlatformType.OtherStore)
                ChannelLogic.BeginAntiAddiction();
        }

        /// <summary>Notes where the player is. All regions play on one server.</summary>
        public void SetContinentRegion(StandaloneGame.RegionServer region) =>
            Utils.Debugger.Log($"所在大区 {game.serverRegion = region} (the region)");
    }
}
