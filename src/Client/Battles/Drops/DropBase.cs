using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>
/// Something on the ground that the hero can have. What is picked up jumps away first and then flies into the hero, or works at the
/// first touch.
/// </summary>
public abstract class DropBase : GameComponent
{
    private const float AutomaticAfter = 0.5f; // seconds on the ground
    private const float RecoilWay = 2;
    private const float RecoilSeconds = 0.5f;
    private const float FlightSpeed = 21; // units a second: no hero outruns it
    private const float HomeSpeed = 6; // times its distance: at the end all arrives within a second
    private const float CatchDistance = 0.5f;

    public PickType picktype;

    private Action<float>? _pickItself;
    private SchedulerComponent.SchedulerHandle _automaticPick;

    /// <summary>How the hero gets it: it flies in, it works when touched, or weapons must break it.</summary>
    public enum PickType { Animation, Touch, Broken }

    public DRItem table { get; private set; } = null!;

    public BattleDropType dropType { get; private set; }

    /// <summary>A value of its own, such as an amount of gold; 0 for the item's.</summary>
    public int Param { get; private set; }

    /// <summary>Somebody is picking it up.</summary>
    public bool isPick { get; private set; }

    /// <summary>It is on its way into the hero.</summary>
    public bool GoHero { get; private set; }

    /// <summary>It reaches the hero although the battle has ended. To a winner comes all that he can take home.</summary>
    public virtual bool ComesAlong => isPick || table.AutomaticGet || (Battle.Instance.IsVictory && Harvest.Count > 0);

    /// <summary>What it adds to the player's harvest: an item and its number. Most drops count in the fight alone.</summary>
    public virtual (int Item, int Count) Harvest => default;

    protected Collider? ccollider { get; private set; }

    /// <summary>It does nothing until it is picked up, and so needs no steps: there may be thousands.</summary>
    protected virtual bool LiesStill => false;

    /// <summary>Lies on the ground from now on.</summary>
    public void SetData(DRItem row, BattleDropType type, int param)
    {
        (table, dropType, Param) = (row, type, param);
        GoHero = isPick = false;
        Enabled = !LiesStill;
        if (ccollider != null)
            ccollider.Enabled = true;
        if (row.AutomaticGet)
            _automaticPick = ClientEntry.Scheduler!.SchedulerTrigger(AutomaticAfter, this, _pickItself ??= PickItself);
        if (row.Arrow)
            Battle.Instance.AddDropItemArrow(TF);
        Init();
    }

    /// <summary>Begins to be picked up.</summary>
    /// <param name="target">Whoever wants it: it jumps away from there.</param>
    public virtual void Pick(Transform target)
    {
        if (picktype == PickType.Broken || isPick)
            return;
        if (picktype == PickType.Animation)
        {
            Recoil(target.Position);
            return;
        }

        BeginPick();
        PickEvent();
    }

    /// <summary>It has reached the hero: it does what it is for, and is gone.</summary>
    public void PickEvent()
    {
        ProcessEvent();
        DestoryDropObj();
    }

    /// <summary>Leaves the ground.</summary>
    public virtual void DestoryDropObj()
    {
        if (!Object.Active)
            return; // two blows in one step may both break a crate
        ClientEntry.Scheduler?.Unscheduler(_automaticPick);
        if (dropType == BattleDropType.AutoSpawnNature)
            Battle.Instance.SubDropItemCount();
        Battle.Instance.DeleteDrop(Object);
    }

    /// <summary>What it does for the hero.</summary>
    protected abstract void ProcessEvent();

    /// <summary>Takes on the looks and the worth of its item.</summary>
    protected virtual void Init() { }

    protected override void OnWoken() => ccollider = Get<Collider>();

    protected override void OnLateUpdated(float seconds)
    {
        if (picktype == PickType.Broken)
            return;
        if (!isPick && Battle.Instance.Settlement && ComesAlong)
            Pick(Battle.Instance.Transform);
        GoHerAnimtion(seconds);
    }

    /// <summary>Jumps away, then flies.</summary>
    protected void Recoil(Vector2 from)
    {
        BeginPick();
        var way = TF.Position - from;
        if (way != Vector2.Zero)
            way = Vector2.Normalize(way) * RecoilWay;
        AutoKillTweener(Stage.Tweens.Move(TF, TF.Position + way, RecoilSeconds).OnDone(this, static drop => drop.GoHero = true));
    }

    protected void GoHerAnimtion(float seconds)
    {
        if (!GoHero || seconds == 0 || Battle.Instance.IsReviveOpen || CheckDiamond.Instance is not { } hand)
            return;
        var way = hand.Position - TF.Position;
        var distance = way.Length();
        var speed = Battle.Instance.Settlement ? MathF.Max(FlightSpeed, HomeSpeed * distance) : FlightSpeed;
        var step = MathF.Min(speed * seconds, distance);
        if (distance > 0)
            TF.Position += way * (step / distance);
        if (distance - step > CatchDistance)
            return;
        PickEvent();
    }

    private void BeginPick()
    {
        isPick = Enabled = true;
        if (ccollider != null)
            ccollider.Enabled = false;
    }

    private void PickItself(float elapsed)
    {
        if (Battle.Instance.controlHero is { } hero)
            Pick(hero.Transform);
    }
}
