using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles;

// The level's music, and a boss's own for as long as he is fought.
public sealed partial class Battle
{
    private const float MusicFades = 1; // seconds

    /// <summary>It grows silent around a boss who is on his way.</summary>
    public void HushForBoss() => StopBgm(MusicFades);

    /// <summary>He roars, and his music begins.</summary>
    public void PlayBossMusic()
    {
        if (!Settlement)
            PlayBgm((int)AudioIDType.BossBgm);
    }

    /// <summary>When his death has decided the level, nothing more is played until the victory.</summary>
    private void PlayMusicAfterBoss()
    {
        if (IsDecided)
            StopBgm(MusicFades);
        else if (Level.LevelBgm != (int)AudioIDType.BossBgm) // of a trial
            PlayBgm(Level.LevelBgm);
    }
}
