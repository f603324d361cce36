using Gloamfield.Client.Battles.Weapons.Enemies;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>
/// Every hostile actor, from the smallest monster to a boss. It comes from the pool, lives one life from <see cref="SetData"/> to
/// its death, and goes back.
/// </summary>
public sealed partial class Enemy : ActorBase
{
    private const float BodyOutlives = 0.1f; // seconds that the pool waits beyond the death to be seen

    /// <summary>Height of the bar over its head.</summary>
    public float EnemyHeight = 0.5f;

    /// <summary>Seconds from its death until its body is gone.</summary>
    public float destoryTime = 0.5f;

    /// <summary>How a hit squashes it.</summary>
    public Vector2 HurtScale = new(0.4f, 0.6f);

    public float HurtScaleTime = 0.34f;

    /// <summary>Seconds of its entrance: until then it neither walks, bites nor shoots, and nothing hurts it.</summary>
    public float DebutActionTime = 1;

    private IntervalTime _atkTime = null!;
    private IntervalTime _hurtAnimTime = null!;
    private Vector2 _originScale;
    private BossShow? _show;
    private bool _god;
    private Action<float>? _leave;
    private Action<float>? _endDebut;
    private SchedulerComponent.SchedulerHandle _debut;

    /// <summary>What it does with its skills; none in monsters that only bite.</summary>
    public EnemyWeaponControler? Weapon { get; private set; }

    public EnemyLogicRoot? LogicRoot { get; private set; }

    /// <summary>The wave that it came with.</summary>
    public DRWaves wavesTable { get; private set; } = null!;

    public DREnemy tableData { get; private set; } = null!;

    public int waveID => wavesTable.Id;

    /// <summary>It makes its entrance, and neither hurts nor is hurt.</summary>
    public bool IsArriving => _god;

    /// <summary>The key of its name.</summary>
    public string EnemyName => tableData.name;

    /// <summary>Drop rows that are rolled when it dies.</summary>
    public List<int> DeadDrops { get; } = [];

    public override Transform? AtkTarget => Battle.Instance.controlHero?.Transform;

    public override int SeckillProb => 0;

    /// <summary>Begins a new life.</summary>
    /// <param name="moveDir">A fixed way to walk; zero chases the hero.</param>
    /// <param name="extraDrops">Besides those of its kind.</param>
    public void SetData(DREnemy row, DRWaves wave, ActorType type, Vector2 moveDir, List<int>? extraDrops = null)
    {
        (tableData, wavesTable, GetActorType) = (row, wave, type);
        DeadDrops.Clear();
        if (extraDrops != null)
            DeadDrops.AddRange(extraDrops);
        DeadDrops.AddRange(row.Drop);

        var level = Battle.Instance.Level;
        _hp = _maxHp = (int)MathF.Ceiling(wave.HpGrow * row.Hp * level.Hp);
        _atk = (int)MathF.Ceiling(wave.AtkGrow * row.Atk * level.Atk);
        _speed = row.Speed * wave.SpeedGrow;
        _weight = row.Weight;
        ResetLife(moveDir);
        SetShildValue(row.Shield);
        EquipSkills();
        if (type == ActorType.EnemyEliteEx)
            Battle.Instance.EliteList.Add(this);
        if (type == ActorType.EnemyBoss)
        {
            Battle.Instance.AddBoss(this);
            Battle.Instance.RemoveCreateBoss(row.Id);
        }

        InitLevelBuffData();
        LogicRoot?.InitRoot(this);
        MakeDebut();
    }

    /// <summary>Its entrance is over in so many seconds.</summary>
    public void EndDebut(float seconds)
    {
        if (!_god)
            return;
        UnschedulerTrigger(_debut);
        _debut = SchedulerTrigger(seconds, _endDebut ??= _ =>
        {
            _god = false;
            _show?.Join();
            PlayUseAnimation(MoveAnimation);
        });
    }

    public SaveEliteEx ToSave() => new() { id = tableData.Id, hp = _hp, waveId = waveID, drops = [.. DeadDrops] };

    public override void OnReleasePool()
    {
        base.OnReleasePool();
        Weapon?.ClearEquipWeapon();
    }

    protected override void OnWoken()
    {
        base.OnWoken();
        LogicRoot = Object.GetBelow<EnemyLogicRoot>();
        _show = Get<BossShow>();
        if (SkeletalAnim != null)
            SkeletalAnim.Happened += OnClipEvent;
        _originScale = Transform.LocalScale;
        rgdb2d.Elbow *= Utils.RandomFloat(0, 2); // all alike, a crowd would stand in rows
        _hurtAnimTime = new IntervalTime(HurtScaleTime + 0.01f);
        _atkTime = new IntervalTime(Const.GetTableFloatConst(ConstType.HeroHurtInterval) / 1000);
        if (outViewDestoryTime == 0)
            outViewDestoryTime = Const.GetTableFloatConst(ConstType.EnemyDestoryTime);
    }

    /// <summary>Nothing of an earlier life may be left.</summary>
    private void ResetLife(Vector2 moveDir)
    {
        IsDead = false;
        _leavesIn = 0;
        _god = false;
        _show?.Join();
        _modifySpeed = 1;
        SetHold(false);
        SetSpeedHold(1);
        ReleaseShild();
        ResetMovement(moveDir);
        ResetLevelBuffs();
        Transform.LocalScale = _originScale;
        ShowArtRoot(true);
        if (ArtScaleRoot != null)
            ResetArt(ArtScaleRoot);
    }

    private void EquipSkills()
    {
        if (Weapon == null && tableData is { Skill.Count: 0, TriggerSkill.Count: 0, ComboSkill.Count: 0 })
            return;
        Weapon ??= CreateWeaponControler();
        Weapon.InitCommandWeapon(tableData.ComboSkill);
        Weapon.ClearEquipWeapon();
        foreach (var id in tableData.Skill)
            Weapon.EquipWeapon(id, trigger: false);
        foreach (var id in tableData.TriggerSkill)
            Weapon.EquipWeapon(id, trigger: true);
    }

    /// <summary>Its weapons hang in the middle of its body.</summary>
    private EnemyWeaponControler CreateWeaponControler()
    {
        var place = new SceneObject(Stage, "Weapons", Object);
        place.Transform.LocalPosition = actorCollider?.Offset ?? Vector2.Zero;
        return place.Add<EnemyWeaponControler>();
    }

    private void MakeDebut()
    {
        PlayUseAnimation(tableData.DebutAction == "" ? MoveAnimation : tableData.DebutAction);
        if (tableData.DebutAction == "")
            return;
        _god = true;
        _show?.Enter();
        EndDebut(DebutActionTime);
    }
}
