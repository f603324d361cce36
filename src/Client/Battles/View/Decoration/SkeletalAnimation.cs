using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Plays the clips of a puppet in the scenery: the one named, or the first on or below its object.</summary>
public sealed class SkeletalAnimation : ComponentBase
{
    public Skeleton? skeletal;

    public string? AnimationName => GetSkeletal()?.Playing;

    private string OwnerName => (Object.Parent ?? Object).Name;

    public Skeleton? GetSkeletal() => skeletal ??= Object.GetBelow<Skeleton>();

    public void PlayLoop(string name)
    {
        if (GetSkeletal() is not { Data: not null } puppet)
            Utils.Debugger.LogWarning(OwnerName + " skeletal is  null ");
        else if (puppet.Playing != name || !puppet.IsPlaying)
            puppet.Play(name, loops: true);
    }

    /// <param name="over">Called once, with the clip's name at its end, unless another clip takes its place before.</param>
    public void Play(string name, Action<string>? over = null)
    {
        if (GetSkeletal() is { Data: not null } puppet)
            puppet.Play(name, loops: false, over);
        else
            Utils.Debugger.LogError(OwnerName + " - Skeletal Null");
    }

    /// <summary>A skin that the puppet does not have changes nothing.</summary>
    public void ChangeSkin(string? skin)
    {
        if (!string.IsNullOrEmpty(skin) && GetSkeletal() is { } puppet && puppet.HasSkin(skin))
            puppet.Skin = skin;
    }

    public void ChangePart(string slot, string attachment) => GetSkeletal()?.Attach(slot, attachment);
}
