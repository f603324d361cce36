using System.Runtime.InteropServices;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Physics;

/// <summary>Remembers who touches whom from step to step, and tells those who want to hear of it.</summary>
internal sealed class Touches(ShapeTable shapes, Log log)
{
    private readonly Dictionary<ulong, Touch> _touches = new(2048);
    private readonly List<Report> _ended = new(256);
    private readonly List<Report> _lasting = new(1024);
    private long _step;

    /// <summary>Two colliders touch in this step.</summary>
    /// <param name="contact">As the owner of <paramref name="a"/> sees it, for solid ones.</param>
    public void Add(int a, int b, bool isSolid, Contact contact = default)
    {
        if (shapes[a].Life > shapes[b].Life)
        {
            (a, b) = (b, a);
            contact = Reverse(contact);
        }

        ref readonly var first = ref shapes[a];
        ref readonly var second = ref shapes[b];
        var key = (ulong)first.Life << 32 | second.Life;
        ref var touch = ref CollectionsMarshal.GetValueRefOrAddDefault(_touches, key, out var isKnown);
        if (isKnown && touch.LastStep == _step)
            return; // by another edge of the same chain
        touch.LastStep = _step;
        if (!isKnown)
        {
            touch.First = shapes.OwnerOf(a);
            touch.Second = shapes.OwnerOf(b);
            touch.IsSolid = isSolid;
        }

        var hook = (isSolid, isKnown) switch
        {
            (false, false) => TouchHooks.TriggerEnter,
            (false, true) => TouchHooks.TriggerStay,
            (true, false) => TouchHooks.CollisionEnter,
            (true, true) => TouchHooks.CollisionStay,
        };
        if (((first.Heard | second.Heard) & hook) != 0)
            _lasting.Add(new Report(key, hook, touch.First, touch.Second, contact));
    }

    /// <summary>All touches of this step were added: the others have ended.</summary>
    public void EndStep()
    {
        foreach (var (key, touch) in _touches)
        {
            if (touch.LastStep == _step)
                continue;
            _touches.Remove(key);
            var hook = touch.IsSolid ? TouchHooks.CollisionExit : TouchHooks.TriggerExit;
            _ended.Add(new Report(key, hook, touch.First, touch.Second, default));
        }

        _step++;
    }

    /// <summary>
    /// Tells of the ends first: a collider that was off and on again is taken out of a list before it is put in. What a handler has
    /// switched off or put on another layer since does not begin or go on to touch: a shot that hit and went back to its pool must
    /// not hit the next one as well.
    /// </summary>
    public void Tell()
    {
        foreach (ref readonly var report in CollectionsMarshal.AsSpan(_ended))
            Tell(report);
        _ended.Clear();
        foreach (ref readonly var report in CollectionsMarshal.AsSpan(_lasting))
        {
            if (StillMeet(report))
                Tell(report);
            else if ((report.Hook & (TouchHooks.TriggerEnter | TouchHooks.CollisionEnter)) != 0)
                _touches.Remove(report.Key); // nobody heard it begin, so nobody hears it end
        }

        _lasting.Clear();
    }

    private bool StillMeet(in Report report) =>
        report.First.Life == (uint)(report.Key >> 32) && report.Second.Life == (uint)report.Key
        && shapes.Meet(report.First.Object.Layer, report.Second.Object.Layer);

    private void Tell(in Report report)
    {
        TellSide(report.Hook, report.First, report.Second, report.Contact);
        TellSide(report.Hook, report.Second, report.First, Reverse(report.Contact));
    }

    private void TellSide(TouchHooks hook, Collider own, Collider other, in Contact contact)
    {
        TellObject(own.Object, hook, own, other, contact);
        if (own.Body is { } body && body.Object != own.Object)
            TellObject(body.Object, hook, own, other, contact);
    }

    private void TellObject(SceneObject thing, TouchHooks hook, Collider own, Collider other, in Contact contact)
    {
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++) // handlers may add and remove components
        {
            var component = components[i];
            if ((component.Hooks.Touches & hook) == 0 || (!component.IsWorking && (hook & TouchHooks.Exits) == 0))
                continue;
            try
            {
                Call(component, hook, own, other, contact);
            }
            catch (Exception fault)
            {
                log.Error($"{component} failed when {own} met {other}", fault);
            }
        }
    }

    private static void Call(Component component, TouchHooks hook, Collider own, Collider other, in Contact contact)
    {
        switch (hook)
        {
            case TouchHooks.TriggerEnter:
                ((ITriggerEnter)component).OnTriggerEnter(own, other);
                break;
            case TouchHooks.TriggerStay:
                ((ITriggerStay)component).OnTriggerStay(own, other);
                break;
            case TouchHooks.TriggerExit:
                ((ITriggerExit)component).OnTriggerExit(own, other);
                break;
            case TouchHooks.CollisionEnter:
                ((ICollisionEnter)component).OnCollisionEnter(own, other, contact);
                break;
            case TouchHooks.CollisionStay:
                ((ICollisionStay)component).OnCollisionStay(own, other, contact);
                break;
            case TouchHooks.CollisionExit:
                ((ICollisionExit)component).OnCollisionExit(own, other);
                break;
        }
    }

    private static Contact Reverse(in Contact contact) => contact with { Normal = -contact.Normal };

    private struct Touch
    {
        public Collider First, Second;
        public long LastStep;
        public bool IsSolid;
    }

    private readonly record struct Report(ulong Key, TouchHooks Hook, Collider First, Collider Second, Contact Contact);
}
