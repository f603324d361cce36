namespace Gloamfield.Reserve.Devices;

/// <summary>What an Android host has to answer.</summary>
public interface IAndroidActivity
{
    /// <summary>The major version in the upper 16 bits, the minor one in the lower.</summary>
    int GlEsVersion { get; }

    string? CpuName { get; }

    int BatteryPercent { get; }

    string PicturesFolder { get; }

    string PackageName { get; }

    /// <summary>Calls a method of the host by its name. Answers come later, through the game's receiver.</summary>
    void Call(string method, params string[] arguments);

    /// <summary>Tells the gallery of a new file.</summary>
    void ScanFile(string path);
}

public sealed class PlatformAndroid(IAndroidActivity activity) : IPlatform
{
    public override string GetOpenGLVersion() => Ask(() => $"{activity.GlEsVersion:x}", " GetOpenGL, Exception: ") ?? "0";

    public override string GetCpuName() => Ask(() => activity.CpuName, "") ?? "";

    public override float GetElectricity() => activity.BatteryPercent;

    /// <param name="name">A file's name without any folder. A picture of that name is replaced.</param>
    public override void SavePhoto(string name, byte[] png)
    {
        if (name is "" or "." or ".." || name.AsSpan().ContainsAny(@"/\:"))
            throw new ArgumentException($"\"{name}\" is no plain name of a file", nameof(name));
        var path = Path.Combine(Directory.CreateDirectory(activity.PicturesFolder).FullName, name);
        File.WriteAllBytes(path, png);
        Utils.Debugger.Log("savephoto : " + path);
        activity.ScanFile(path);
    }

    private static string? Ask(Func<string?> question, string complaint)
    {
        try
        {
            return question();
        }
        catch (Exception fault)
        {
            Utils.Debugger.LogError(complaint + fault.Message, fault);
            return null;
        }
    }
}
