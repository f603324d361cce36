using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Framework;

/// <summary>The tweens of one owner, which it can end all at once.</summary>
public sealed class TweenList
{
    private readonly List<Tween> _list = new(8); // room for a blow's, so that a first one leaves no garbage in the fight

    public void Add(Tween tween)
    {
        if (_list.Count == _list.Capacity)
            _list.RemoveAll(static old => !old.IsRunning); // most end by themselves
        _list.Add(tween);
    }

    public void KillAll()
    {
        foreach (var tween in _list)
            tween.Kill();
        _list.Clear();
    }
}
