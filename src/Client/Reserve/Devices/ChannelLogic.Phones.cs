using Gloamfield.Client.Framework;
using Gloamfield.Client.Reserve.Devices;

namespace Gloamfield.Client.Platform;

public static partial class ChannelLogic
{
    /// <summary>Installs a phone's bridge.</summary>
    public static void InitAndroid() =>
        Init(Build.platfrom == StandaloneGame.PlatformType.IOS ? new SDKIos(Receiver) : new SDKAndroid(FactoryPlatform.Activity));
}
