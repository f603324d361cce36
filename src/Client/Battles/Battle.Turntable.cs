using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Client.Battles.Weapons;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Battles;

// The turntables that chests open, one after another and never over another screen.
public sealed partial class Battle
{
    /// <summary>A turntable and the drop whose chest opens it.</summary>
    public readonly record struct OpenTurnTableData(MarqueeType type, BattleDropType dropType);

    /// <summary>Chests that the hero has and that are still closed. Without a HUD they wait for whoever leads the hero.</summary>
    public Queue<OpenTurnTableData> turnTableCache { get; } = new();

    public void PickTurnTableBox(MarqueeType type, BattleDropType dropType)
    {
        turnTableCache.Enqueue(new OpenTurnTableData(type, dropType));
        OpenWaitingTurntable();
    }

    /// <summary>Where a film makes more of a chest.</summary>
    public static string FilmPlaceOf(MarqueeType chest) =>
        chest == MarqueeType.Skill ? SDKDefine.AdType_SkillTurntable : SDKDefine.AdType_ThreeTurntable + chest;

    /// <summary>What may be won; none without a hero.</summary>
    public List<WeaponTurntablePool>? GetTurntablePools() => CheckHeroVaild ? controlHero.weaponControl.GetTurntablePools() : null;

    /// <summary>Gives the hero what was won.</summary>
    public void GetTurntableResults(List<int> ids) => controlHero?.weaponControl.GetTurntableResults(ids);

    /// <summary>The fight stands still until the turntable is closed.</summary>
    public static void OpenTableTableBox(MarqueeType type, BattleDropType dropType) => OpenUI(
        Const.Path.PrefabUI.UIMarquee,
        new Utils.UIParameter.UIMarquee { Type = type, MonsterType = dropType == BattleDropType.Boss ? 1 : 0 });

    /// <summary>
    /// Draws what a chest brings that is still closed when the battle is won: an item and its number. Weapons come too late.
    /// </summary>
    public (int Item, int Count) TreasureIn(MarqueeType chest)
    {
        if (chest == MarqueeType.Skill)
            return (Const.GoldID, GoldWorth(WeaponDraw.GoldIn(this)));
        if (TurntableDraw.OpenUsingSparedFilm(this, chest) is not TreasureDraw draw)
            return default;
        draw.Spin();
        return chest == MarqueeType.Gold ? (Const.GoldID, GoldWorth(draw.Value)) : (Const.DiamondID, draw.Value);
    }

    /// <summary>The hero has won, and need not open the chests that he carries.</summary>
    private void EmptyChests()
    {
        while (turnTableCache.TryDequeue(out var chest))
            TakeHome(TreasureIn(chest.type));
    }

    private void OpenWaitingTurntable()
    {
        if (turnTableCache.Count == 0 || GameOver || !HasRoomForPage || !IsOpen(Const.Path.PrefabUI.UIBattle))
            return;
        var (type, dropType) = turnTableCache.Dequeue();
        OpenTableTableBox(type, dropType);
    }
}
