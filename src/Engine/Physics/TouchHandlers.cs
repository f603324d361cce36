namespace Gloamfield.Engine.Physics;

// A component hears of touches by taking on the interfaces that it needs. Touches of a collider go to the components of its own
// object and of its body's object, after the physics step, so a handler may switch, move, pool or destroy whatever it likes.
// Components that are switched off hear only exits. Two colliders of one body never touch.

/// <summary>Hears a touch begin where one or both colliders are triggers.</summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider own, Collider other);
}

/// <summary>Hears of it in each later physics step in which it lasts.</summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider own, Collider other);
}

/// <summary>
/// Hears it end, also because one of the two was switched off, destroyed or put on another layer: look at <c>other</c> before
/// using it.
/// </summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider own, Collider other);
}

/// <summary>Hears two solid colliders begin to touch.</summary>
public interface ICollisionEnter
{
    void OnCollisionEnter(Collider own, Collider other, in Contact contact);
}

public interface ICollisionStay
{
    void OnCollisionStay(Collider own, Collider other, in Contact contact);
}

public interface ICollisionExit
{
    void OnCollisionExit(Collider own, Collider other);
}
