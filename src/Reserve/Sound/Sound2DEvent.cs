using Gloamfield.Engine.Sound;

namespace Gloamfield.Reserve.Sound;

/// <summary>Plays a sound a moment after its object was shown, and stops it when the object goes.</summary>
public class Sound2DEvent : Component
{
    private const float Delay = 0.1f;

    public string eventId = "";

    private SoundHandle _handle;

    /// <summary>Plays it now, or stops it.</summary>
    public void OpenSoundEvent(bool open)
    {
        _handle.Stop();
        if (open && IsWorking)
            _handle = Play();
    }

    protected virtual SoundHandle Play() => ClientEntry.LogicSound.Play(eventId);

    protected override void OnEnabled()
    {
        if (eventId.Length > 0)
            ClientEntry.Scheduler!.SchedulerTrigger(Delay, this, _ => OpenSoundEvent(true));
    }

    protected override void OnDisabled() => _handle.Stop();
}
