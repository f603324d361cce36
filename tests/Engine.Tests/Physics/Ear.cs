/*
 * Turns touch callbacks into short words with the other object's name, in the order they arrive,
 * so that a test can compare a whole course of events as one text. Triggers give enter, stay and
 * exit; solid contacts give hit, press and part.
 */
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Physics;

/// <summary>Writes down every touch that its object hears of, and may act on it.</summary>
internal sealed class Ear : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, ICollisionStay, ICollisionExit
{
    private readonly List<string> _heard = [];

    /// <summary>
    /// Called after the touch is written down, and for trigger enters only.
    /// </summary>
    public Action<Collider, Collider>? Entered { get; set; }

    /// <summary>
    /// The latest hit or press overwrites it, and parting leaves it as it was.
    /// </summary>
    public Contact Contact { get; private set; }

    /// <summary>What was heard since the last time.</summary>
    public string Take()
    {
        // Joined before the list is emptied; with nothing heard the text is empty.
        var heard = string.Join(", ", _heard);
        _heard.Clear();
        return heard;
    }

    public void OnTriggerEnter(Collider own, Collider other)
    {
        _heard.Add($"enter {other.Object.Name}");
        Entered?.Invoke(own, other);
    }

    public void OnTriggerStay(Collider own, Collider other) => _heard.Add($"stay {other.Object.Name}");

    public void OnTriggerExit(Collider own, Collider other) => _heard.Add($"exit {other.Object.Name}");

    public void OnCollisionEnter(Collider own, Collider other, in Contact contact)
    {
        _heard.Add($"hit {other.Object.Name}");
        Contact = contact;
    }

    public void OnCollisionStay(Collider own, Collider other, in Contact contact)
    {
        _heard.Add($"press {other.Object.Name}");
        Contact = contact;
    }

    public void OnCollisionExit(Collider own, Collider other) => _heard.Add($"part {other.Object.Name}");
}
