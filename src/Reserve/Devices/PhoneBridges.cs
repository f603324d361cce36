/*
 * Hands ChannelLogic an SDKIos when the platform type is IOS, otherwise an SDKAndroid with
 * whatever FactoryPlatform.Activity holds at that moment.
 */
namespace Gloamfield.Reserve.Devices;

public static class PhoneBridges
{
    extension(ChannelLogic)
    {
        /// <summary>Installs a phone's bridge.</summary>
        public static void InitAndroid() => ChannelLogic.Init(StandaloneGame.Instance!.platfrom == StandaloneGame.PlatformType.IOS
            ? new SDKIos(SDKReceive.Instance!)
            : new SDKAndroid(FactoryPlatform.Activity));
    }
}
