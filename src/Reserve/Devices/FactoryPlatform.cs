namespace Gloamfield.Reserve.Devices;

public static class FactoryPlatform
{
    private static IPlatform? _platform;

    /// <summary>An Android host sets this before it first asks for the platform.</summary>
    public static IAndroidActivity? Activity { get; set; }

    public static IPlatform getPlatform() => _platform ??=
        Activity != null ? new PlatformAndroid(Activity)
        : OperatingSystem.IsIOS() ? new PlatformIos()
        : OperatingSystem.IsMacOS() ? new PlatformMac()
        : new PlatformWin32();
}
