using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Screens.Battles.Hud;

// The head of the screen: how long the fight has gone on and which wave it is, or the boss and what is left of it; and how fast time runs.
public sealed partial class UIBattle
{
    private int _shownTime = -1;
    private int _shownWave = -1;
    private Enemy? _shownBoss;

    public enum FightSpeedType { X1 = 1, X2 = 2, X10 = 10 }

    public FightSpeedType CurFightSpeed { get; private set; } = FightSpeedType.X1;

    /// <summary>The player may hurry the fight.</summary>
    public static bool SpeedPower => IsTester || ClientEntry.Global.GetPrivilege(PrivilegeType.TimeSpeed) > 0;

    private static bool IsTester => StandaloneGame.Instance?.GM == true;

    private void OnClickFightSpeed()
    {
        if (!SpeedPower)
        {
            Utils.UI.OpenUITips(Utils.StringKey.Tips_SpeedUpPower);
            return;
        }

        CurFightSpeed = CurFightSpeed switch
        {
            FightSpeedType.X1 => FightSpeedType.X2,
            FightSpeedType.X2 when IsTester => FightSpeedType.X10,
            _ => FightSpeedType.X1,
        };
        SpedBtn.SetText($"{(int)CurFightSpeed}X", replace: false);
        _battle?.ChangeFightTimeSpeed((int)CurFightSpeed);
    }

    private void ShowClock()
    {
        var boss = _battle!.BossWave && _battle.BossEnemys.Count > 0 ? _battle.BossEnemys[0] : null;
        if (boss != _shownBoss)
            ShowBoss(boss);
        var filling = _battle.bossEntrance.Filling;
        BossHp.Object.Active = boss != null && filling > 0; // also after a revive: it goes while the hero is down
        if (boss != null)
        {
            BossHp.Amount = _battle.BossHealth * filling;
            return;
        }

        if (_battle.FightTime != _shownTime)
        {
            _shownTime = _battle.FightTime;
            ClientEntry.Global.Milestone_NewUserLivingTime(_shownTime);
            Span<char> text = stackalloc char[8];
            (_shownTime / 60).TryFormat(text, out var minutes, "00"); // an interpolated text would now and then put its numbers on the heap
            text[minutes++] = ':';
            (_shownTime % 60).TryFormat(text[minutes..], out var seconds, "00");
            TimeLabel.Layout.SetText(text[..(minutes + seconds)]);
        }

        if (_battle.CurWave != _shownWave)
        {
            _shownWave = _battle.CurWave;
            Waves.Show(_battle.Level, _shownWave);
        }
    }

    /// <summary>His bar, with face and name, takes the place of experience, clock and waves: none of those goes on meanwhile.</summary>
    private void ShowBoss(Enemy? boss)
    {
        _shownBoss = boss;
        _shownTime = -1;
        Calm.Active = boss == null;
        FaceRoom.Active = boss != null;
        TimeLabel.Object.SetParent(boss == null ? Clock : BossName, keepWorldPlace: false);
        if (boss == null)
            return;

        TimeLabel.Text = Utils.Text.GetLanguageText(boss.EnemyName);
        BossFace.Picture = Stage.Pictures.Find(Figure.SmallBoss(boss.tableData.Icon));
    }
}
