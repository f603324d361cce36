using Gloamfield.Engine.Sound;

namespace Gloamfield.Reserve.Sound;

/// <summary>A <see cref="Sound2DEvent"/> that is heard from where its object stands.</summary>
public sealed class Sound3DEvent : Sound2DEvent
{
    /// <summary>From where on it is not heard; 0 for the usual reach.</summary>
    public float maxDistance;

    protected override SoundHandle Play() => ClientEntry.LogicSound.Play(eventId, Transform.Position, maxDistance);
}
