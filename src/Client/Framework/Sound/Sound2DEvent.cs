using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Sound;

namespace Gloamfield.Client.Framework;

/// <summary>Plays a sound a moment after its object was shown, and stops it when the object goes.</summary>
public sealed class Sound2DEvent : Component
{
    private const float Delay = 0.1f;

    public string eventId = "";

    private SoundHandle _handle;

    protected override void OnEnabled()
    {
        if (eventId.Length > 0)
            ClientEntry.Scheduler!.SchedulerTrigger(Delay, this, _ => Play2d());
    }

    protected override void OnDisabled() => _handle.Stop();

    private void Play2d()
    {
        if (!IsWorking)
            return;
        _handle.Stop();
        _handle = ClientEntry.LogicSound.Play(eventId);
    }
}
