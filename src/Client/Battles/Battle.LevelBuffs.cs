namespace Gloamfield.Client.Battles;

// The rules of the level that concern the battle as a whole. Hero and enemies apply their own.
public sealed partial class Battle
{
    private const float RandomEliteEvery = 60;

    private int _levelBuffTimeSpeed;
    private bool _randomCreateElite;
    private float _randomCreateTime;

    public LevelBuff levelBuff { get; } = new();

    /// <summary>How fast the clock of the fight runs; actors keep their pace.</summary>
    public int fightTimeSpeed => _fightTimeSpeed + _levelBuffTimeSpeed;

    /// <summary>Bosses come in pairs.</summary>
    public bool doubleBoss { get; private set; }

    /// <summary>Two weapons to choose from instead of three.</summary>
    public bool difficultyChoosing { get; private set; }

    /// <summary>Five weapons and five passives instead of six.</summary>
    public bool equipSlotReduce { get; private set; }

    /// <summary>In percent: a broken crate holds something.</summary>
    public int brokenBoxDropProbability { get; private set; } = 100;

    private void InitLevelBuffData()
    {
        foreach (var buff in levelBuff.Datas)
        {
            switch (buff.type)
            {
                case LevelBuffType.TheFlightOfTime:
                    _levelBuffTimeSpeed = (int)buff.Param1;
                    break;
                case LevelBuffType.DisasterComes:
                    _meteorites = new LevelTrap("Trap_Meteorite", buff.Param1, buff.Param2, Stage.Clock.GameTime);
                    break;
                case LevelBuffType.VenomDrench:
                    _venom = new LevelTrap("Trap_Venom", buff.Param1, buff.Param2, Stage.Clock.GameTime);
                    break;
                case LevelBuffType.CrisisEffect:
                    brokenBoxDropProbability = 100 - (int)buff.Param1;
                    break;
                case LevelBuffType.EternalNight:
                    controlHero!.SetDarkView();
                    break;
                case LevelBuffType.Gemini:
                    doubleBoss = true;
                    break;
                case LevelBuffType.ChasingMark:
                    _randomCreateElite = true;
                    break;
                case LevelBuffType.DifficultyChoosing:
                    difficultyChoosing = true;
                    break;
                case LevelBuffType.UnfamiliarTechnology:
                    equipSlotReduce = true;
                    break;
            }
        }
    }

    private void LevelBuffUpdate(float seconds)
    {
        if (_meteorites?.IsDue(Stage.Clock.GameTime) == true)
            CreateLevelTrap(_meteorites);
        if (_venom?.IsDue(Stage.Clock.GameTime) == true)
            CreateLevelTrap(_venom);
        if (!_randomCreateElite)
            return;
        _randomCreateTime += seconds;
        if (_randomCreateTime < RandomEliteEvery)
            return;
        _randomCreateTime = 0;
        if (Level.RandomEnemys.Count > 0)
            enemiesSpawn.SpawnEnemy(Utils.RandomList(Level.RandomEnemys));
        else
            Utils.Debugger.LogWarning("关卡没有配置随机怪物 (the level names no random enemies)");
    }
}
