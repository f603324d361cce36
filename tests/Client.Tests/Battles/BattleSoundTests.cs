/*
 * Checks which music plays and which sounds are let through. PlaySound returns an object even for
 * a refused sound, and its IsPlaying is false then, so the tests probe the limits by playing a
 * sound themselves. Such a probe counts as a play too, which makes the order of calls matter.
 */
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Tests.Battles;

public sealed class BattleSoundTests
{
    [Fact]
    public void A_boss_has_music_of_his_own_until_he_falls()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField,
            new("Level", 1, ("WavesTime", "0;5;10000"), ("EnemyWaves", "101;102;103")), new("Waves", 102, ("BOSSGroup", "(301,1)"))]);
        var ofLevel = ClientEntry.LogicSound.CurrentMusic;

        test.RunUntil(() => test.Battle.BossWave, atMost: 10);
        // The wave flag comes first and the music follows within the next second, so the level's
        // tune must still be playing here.
        Assert.Equal(ofLevel, ClientEntry.LogicSound.CurrentMusic);
        test.Run(seconds: 1);
        Assert.Equal("music-boss", ClientEntry.LogicSound.CurrentMusic);

        test.Run(seconds: 3);
        test.Battle.BossEnemys[0].HpClear(null);
        Assert.Equal(ofLevel, ClientEntry.LogicSound.CurrentMusic);
    }

    [Fact]
    public void A_bite_is_heard()
    {
        using var test = QuietField();
        var health = test.Hero.Hp;
        test.AddEnemy(101, test.Hero.WPosition + Vector2.UnitX);

        test.RunUntil(() => test.Hero.Hp < health, atMost: 5);

        // The probe is refused just because the bite has played the same sound a moment before.
        Assert.False(Utils.Sound.PlaySound(AudioIDType.HitHero).IsPlaying); // it has only just begun
    }

    [Fact]
    public void One_blow_on_many_monsters_sounds_once()
    {
        using var test = QuietField();
        const int blow = 3001;
        Assert.Equal([true, false, false], new[] { IsHeard(blow), IsHeard(blow), IsHeard(blow) });
        test.Run(seconds: 0.06f);
        // After 0.06 s the same blow may sound again, whereas 2003 is let through three times at
        // one moment and refused the fourth.
        Assert.True(IsHeard(blow));

        Assert.Equal([true, true, true, false], new[] { IsHeard(2003), IsHeard(2003), IsHeard(2003), IsHeard(2003) }); // a window's
    }

    [Fact]
    public void What_lasts_is_heard_through_any_crowd_of_blows()
    {
        using var test = QuietField();
        var fire = Utils.Sound.PlaySound(3322, soundLoop: true);
        for (var i = 0; i < 40; i++)
        {
            // Forty rounds of 23 different sounds make 920 plays in 2.4 s, and the pause after
            // each round lets the same ids be heard again.
            for (var shot = 3101; shot <= 3123; shot++)
                Utils.Sound.PlaySound(shot);
            test.Run(seconds: 0.06f);
        }

        Assert.True(fire.IsPlaying);
    }

    private static bool IsHeard(int sound) => Utils.Sound.PlaySound(sound).IsPlaying;

    private static TestBattle QuietField()
    {
        var test = new TestBattle(TestBattle.EmptyField);
        test.Disarm();
        return test;
    }
}
