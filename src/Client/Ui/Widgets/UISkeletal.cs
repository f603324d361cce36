using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Ui;

/// <summary>A puppet on a screen: the one on its object or below it.</summary>
public sealed class UISkeletal : Component
{
    private Skeleton? _skeletal;

    internal Skeleton Puppet => _skeletal ??=
        Object.GetBelow<Skeleton>(evenInactive: true) ?? throw new InvalidOperationException($"{this} has no skeleton");

    public void PlayLoop(string animName) => Puppet.Play(animName, loops: true);

    /// <param name="cb">Called with the clip's name at its end, unless another one takes its place before.</param>
    public void PlayOnce(string animName, Action<string>? cb = null) => Puppet.Play(animName, loops: false, cb);

    /// <summary>Shows itself and plays the clip that it begins with.</summary>
    public void PlayOnce(Action cb)
    {
        Object.Active = true;
        if (Puppet.Clip is { } clip)
            PlayOnce(clip, _ => cb());
    }

    /// <summary>Puts something into a part, such as a weapon into the hand.</summary>
    public void SetAttachment(string slot, string part) => Puppet.Attach(slot, part);
}
