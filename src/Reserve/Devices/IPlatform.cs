namespace Gloamfield.Reserve.Devices;

/// <summary>What a kind of device tells about itself. Only Android knows more than its name.</summary>
public abstract class IPlatform
{
    public virtual string GetOpenGLVersion() => "no define";

    public abstract string GetCpuName();

    /// <summary>How full the battery is, in percent.</summary>
    public virtual float GetElectricity() => 0;

    /// <summary>Puts a picture into the device's gallery.</summary>
    public virtual void SavePhoto(string name, byte[] png) { }
}

public sealed class PlatformIos : IPlatform
{
    public override string GetCpuName() => "iphone";
}

public sealed class PlatformMac : IPlatform
{
    public override string GetCpuName() => "mac";
}

/// <summary>Stands for every other desktop, too.</summary>
public sealed class PlatformWin32 : IPlatform
{
    public override string GetCpuName() => "win";
}
