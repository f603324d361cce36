using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Client.Util;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Battle;

// The turntables that chests open, one after another and never over another screen.
public sealed partial class Battle
{
    private readonly Queue<OpenTurnTableData> _turnTableCache = new();

    /// <summary>A turntable and the drop whose chest opens it.</summary>
    public readonly record struct OpenTurnTableData(MarqueeType type, BattleDropType dropType);

    /// <summary>Shows a turntable, and answers whether it could: another screen may be open. None without screens.</summary>
    public Func<OpenTurnTableData, bool>? OpenTurnTable { get; set; }

    public void PickTurnTableBox(MarqueeType type, BattleDropType dropType)
    {
        _turnTableCache.Enqueue(new OpenTurnTableData(type, dropType));
        OpenWaitingTurntable();
    }

    /// <summary>What may be won; none without a hero.</summary>
    public List<WeaponTurntablePool>? GetTurntablePools() => CheckHeroVaild ? controlHero.weaponControl.GetTurntablePools() : null;

    /// <summary>Gives the hero what was won.</summary>
    public void GetTurntableResults(List<int> ids) => controlHero?.weaponControl.GetTurntableResults(ids);

    private void OpenWaitingTurntable()
    {
        if (_turnTableCache.TryPeek(out var next) && OpenTurnTable?.Invoke(next) == true)
            _turnTableCache.Dequeue();
    }
}
