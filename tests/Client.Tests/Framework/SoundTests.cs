/*
 * Checks the silence and the mix of the sound groups while a window of the battle is open.
 * StopWeaponSound and ResumeWeaponSound bracket the window; the player's own mute is kept apart
 * from it, and the group is silent while either holds.
 */
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Tests.Framework;

public sealed class SoundTests : IDisposable
{
    private readonly TestClient _client = new();

    [Fact]
    public void What_the_player_has_muted_stays_silent_after_a_window_has_closed_and_no_longer()
    {
        Utils.Sound.StopWeaponSound();
        // Taking away the player's mute must not end the silence of the window.
        ClientEntry.LogicSound.SetGlobalMute(AudioType.WeaponSound, false);
        Assert.True(IsMuted);
        Utils.Sound.ResumeWeaponSound();
        Assert.False(IsMuted);

        ClientEntry.LogicSound.SetGlobalMute(AudioType.WeaponSound, true);
        Utils.Sound.StopWeaponSound();
        Utils.Sound.ResumeWeaponSound();
        Assert.True(IsMuted);

        ClientEntry.LogicSound.SetGlobalMute(AudioType.WeaponSound, false); // in the settings, long after that battle
        Assert.False(IsMuted);
    }

    [Fact]
    public void Music_steps_back_behind_a_window_of_the_battle()
    {
        var music = _client.Stage.Sounds.Group(nameof(AudioType.Music));
        Utils.Sound.StopWeaponSound();
        _client.Stage.Clock.Pause();
        // The clock is paused here, so the mix has to move without it.
        _client.Stage.Run(seconds: 0.5f);
        Assert.Equal(0.4f, music.Mix, 2);

        Utils.Sound.ResumeWeaponSound();
        _client.Stage.Run(seconds: 0.5f);
        Assert.Equal(1, music.Mix);
    }

    public void Dispose() => _client.Dispose();

    private bool IsMuted => _client.Stage.Sounds.Group(nameof(AudioType.WeaponSound)).IsMuted;
}
