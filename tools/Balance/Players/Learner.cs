using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Choice;

namespace Gloamfield.Balance;

/// <summary>
/// Lets a weapon evolve as soon as it can. Else he favours the weapon that he came with and, once, what its card says that it evolves
/// with; of all others he takes the first offer. And he opens the chests.
/// </summary>
internal sealed class Learner(Battle battle)
{
    private const int EarlyWeapons = 3;

    private readonly List<string> _early = [];
    private readonly Dictionary<string, double> _taken = [];
    private readonly double _begin = battle.Stage.Clock.GameTime;
    private double _lastChoice = battle.Stage.Clock.GameTime;

    /// <summary>Seconds from the beginning to the first choice, and from each to the next.</summary>
    public List<float> Waits { get; } = [];

    /// <summary>Names of the first weapons that he has taken, without the one that he came with.</summary>
    public string Early => string.Join(' ', _early);

    private WeaponOffers Offers => battle.WeaponOffers;

    public void Learn()
    {
        while (battle.CheckHeroVaild && battle.turnTableCache.TryDequeue(out var chest))
            Open(chest.type);
        if (battle is { IsChoiceDue: true, CheckHeroVaild: true })
        {
            battle.TakeWeaponChoice();
            Note();
            if (Offers.Draw())
                Take(Choose());
            else
                battle.PickBottleHp(WeaponOffers.FoodPercent);
        }
    }

    /// <summary>Seconds for which he has had a weapon.</summary>
    public double Held(string weapon) => battle.Stage.Clock.GameTime - _taken.GetValueOrDefault(weapon, _begin);

    private void Note()
    {
        var now = battle.Stage.Clock.GameTime;
        Waits.Add((float)(now - _lastChoice));
        _lastChoice = now;
    }

    private void Take(DRWeapon weapon)
    {
        var isNew = weapon.Type == (int)WeaponGroupType.Normal && weapon.Id != battle.controlHero!.EquipID && !_early.Contains(weapon.Name);
        if (isNew && _early.Count < EarlyWeapons)
            _early.Add(weapon.Name);
        _taken.TryAdd(weapon.Name, battle.Stage.Clock.GameTime);
        battle.ChooseWeapon(weapon);
    }

    private DRWeapon Choose()
    {
        var evolves = Offers.Options.Find(option => Offers.ShownAs(option) != option);
        return evolves != null ? Offers.ShownAs(evolves) : Offers.Options.Find(IsFavoured) ?? Offers.Options[0];
    }

    private bool IsFavoured(DRWeapon option)
    {
        var hero = battle.controlHero!;
        var isPartner = Utils.Table.Load<DRWeapon>(hero.EquipID)!.Compose.Contains(option.Id);
        return option.Id == hero.EquipID || (isPartner && !hero.weaponControl.HasWeapon(option));
    }

    /// <summary>Spins without watching a film.</summary>
    private void Open(TableDefine.MarqueeType chest)
    {
        var draw = TurntableDraw.OpenUsingSparedFilm(battle, chest);
        draw?.Spin();
        if (draw is WeaponDraw weapons)
            weapons.Grant();
        else if (draw is TreasureDraw treasure && chest == TableDefine.MarqueeType.Gold)
            battle.AddGold(treasure.GetResValue);
        else if (draw is TreasureDraw diamonds && !ClientEntry.Global.IsOffline)
            battle.Stage.Begin(() => Claim(diamonds.GetResValue));
    }

    private static async Task Claim(int diamonds)
    {
        if (await ClientEntry.Global.RpcLevelDiamondTurntable(diamonds))
            ClientEntry.Global.AddLevelDiamondBoxCount();
    }
}
