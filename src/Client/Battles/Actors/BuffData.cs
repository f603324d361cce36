using System.Globalization;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>One buff on an actor, as long as it lasts.</summary>
public sealed class BuffData
{
    private const int MoreDamageEvery = 50; // stacks

    private ActorBase _owner = null!;
    private Effect? _buffEffect;
    private TweenList? _tweens; // few have any, and there are hundreds in a fight
    private double _endTime;
    private float _curTriggerTime;
    private float _damageSourceValue;

    public BuffType buffType { get; private set; }

    /// <summary>The row in force: another one of the same kind may have taken over.</summary>
    public DRBuff buffTable { get; private set; } = null!;

    /// <summary>How often it was given.</summary>
    public int CurOverlayTimes { get; private set; }

    /// <summary>The attribute that it changes, by <see cref="Amount"/>.</summary>
    public ActorAttribute Attribute { get; private set; }

    /// <summary>Below zero for what weakens.</summary>
    public float Amount { get; private set; }

    /// <summary>The share of the carrier's health that a tick heals. It stays what the first row said.</summary>
    public float RatioValue { get; private set; }

    public BuffOverType overType => (BuffOverType)buffTable.OverType;

    public bool ChangesAttribute => buffType is BuffType.PowerUp or BuffType.PowerDown;

    private bool HurtsAgain => Buff.IsDmgBuff(buffTable);

    /// <summary>Begins on an actor. Entries are used again.</summary>
    public void Begin(ActorBase owner, DRBuff row, ActorBase? attacker)
    {
        _owner = owner;
        buffType = (BuffType)row.BuffType;
        buffTable = row;
        CurOverlayTimes = 1;
        RatioValue = row.DamageRatio;
        _curTriggerTime = 0;
        (Attribute, Amount) = (default, 0);
        if (ChangesAttribute)
            AddAmount();
        else
            SetAttaker(attacker);
        ResetEndTime();
        _buffEffect = row.EffectRes == ""
            ? null
            : BattleEntityPool.Get<Effect>(row.EffectRes, BattleEntityPool.EntityType.BuffEffect, owner);
        if (_buffEffect == null)
            return;
        _buffEffect.SetParent(owner.Transform, autoDelete: false);
        _buffEffect.Transform.LocalScale = new Vector2(owner.mountEffectSize);
    }

    /// <summary>It was given once more.</summary>
    public void Renew(DRBuff row)
    {
        var hasRoom = CurOverlayTimes < row.OverlayTimes;
        if (HurtsAgain && !hasRoom)
            return; // at its worst it is not prolonged either
        buffTable = row;
        ResetEndTime();
        if (!hasRoom || !(HurtsAgain || ChangesAttribute))
            return;
        CurOverlayTimes++;
        if (ChangesAttribute)
            AddAmount();
    }

    /// <summary>The tween ends with the buff.</summary>
    public void AutoKillTweener(Tween tween) => (_tweens ??= new()).Add(tween);

    public void Clear()
    {
        _tweens?.KillAll();
        BattleEntityPool.Release(_buffEffect);
        _buffEffect = null;
    }

    public bool IsOver(double now) => overType == BuffOverType.Time && now >= _endTime;

    /// <summary>Bleeding and burning fade one stack at a time.</summary>
    public bool SubOverlayTimes()
    {
        if (!HurtsAgain || CurOverlayTimes <= 1)
            return false;
        CurOverlayTimes--;
        ResetEndTime();
        return true;
    }

    /// <summary>Whether its next tick has come.</summary>
    public bool TriggerBuff(float seconds)
    {
        _curTriggerTime += seconds;
        if (_curTriggerTime < buffTable.TriggerTime)
            return false;
        _curTriggerTime -= buffTable.TriggerTime;
        return true;
    }

    /// <summary>What one tick takes.</summary>
    public int TickDamage()
    {
        var count = CurOverlayTimes * (CurOverlayTimes / MoreDamageEvery + 1);
        var source = (BuffSourceAttr)buffTable.SourceAttr switch
        {
            BuffSourceAttr.AttackerAtk or BuffSourceAttr.AttackerMaxHp => _damageSourceValue,
            BuffSourceAttr.SelfAtk => _owner.Atk,
            BuffSourceAttr.SelfMaxHp => _owner.MaxHp,
            _ => 0,
        };
        return Math.Max(0, buffTable.Damage) * count + (int)(MathF.Max(0, buffTable.DamageRatio) * count * source);
    }

    private void ResetEndTime() => _endTime = _owner.Stage.Clock.GameTime + GetBuffTime(buffTable.Time, _owner.BuffResist);

    /// <summary>Who resists is rid of some evils sooner.</summary>
    private float GetBuffTime(float time, float resist) =>
        buffTable is { Negative: true, ResistanceType: 1 } && resist > 0 ? time / resist : time;

    private void SetAttaker(ActorBase? attacker)
    {
        _damageSourceValue = (BuffSourceAttr)buffTable.SourceAttr switch
        {
            BuffSourceAttr.AttackerAtk => attacker?.Atk ?? 0,
            BuffSourceAttr.AttackerMaxHp => attacker?.MaxHp ?? 0,
            _ => 0,
        };
        if (attacker == null && (BuffSourceAttr)buffTable.SourceAttr is BuffSourceAttr.AttackerAtk or BuffSourceAttr.AttackerMaxHp)
            Utils.Debugger.LogWarning("SourceAttr 攻击者 NUll ! (the attacker is gone)");
    }

    /// <summary>Adds what the row gives now: a share of what the carrier has, and a fixed part.</summary>
    private void AddAmount()
    {
        var (ratioType, ratio) = AnalysisTableAttribute(buffTable.PowerChange);
        var (fixedType, fixedAmount) = AnalysisTableAttribute(buffTable.FixedPowerChange);
        var amount = (ratioType >= 1 ? _owner.GetData((ActorAttribute)ratioType) * ratio : 0) + (fixedType >= 1 ? fixedAmount : 0);
        if (amount <= 0)
            return;
        if (ratioType >= 1 && fixedType >= 1 && ratioType != fixedType)
            Utils.Debugger.LogWarning($"{buffTable.Name} 固定属性和比率属性不符合 {ratioType} - {fixedType} (it changes two different attributes)");
        Attribute = (ActorAttribute)(fixedType >= 1 ? fixedType : ratioType);
        Amount += buffType == BuffType.PowerUp ? amount : -amount;
    }

    /// <summary>Reads "attribute_value"; anything else is no attribute.</summary>
    private static (int Type, float Value) AnalysisTableAttribute(ReadOnlySpan<char> text)
    {
        var bar = text.IndexOf('_');
        return bar > 0
            && int.TryParse(text[..bar], CultureInfo.InvariantCulture, out var type)
            && type < (int)ActorAttribute.Count
            && float.TryParse(text[(bar + 1)..], CultureInfo.InvariantCulture, out var value)
            ? (type, value)
            : default;
    }
}
