using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles;

// What the hero has gathered.
public sealed partial class Battle
{
    public int Gold { get; private set; }

    /// <summary>Items gained, one entry for each kind.</summary>
    public List<ItemModel> GetItems { get; } = [];

    /// <summary>Ids of equipment gained.</summary>
    public List<int> GetEquipment { get; } = [];

    /// <summary>Diamonds from a chest, which the player has had at once: no part of the <see cref="Harvest"/>.</summary>
    public int DiamondsPaid { get; set; }

    /// <summary>
    /// All that the player takes home, item to number. What still flies in when the battle has ended is counted already: whoever closes
    /// the game then has it, too.
    /// </summary>
    public Dictionary<int, int> Harvest() => GetItems.Select(static item => (Item: item.TableId, Count: item.Count))
        .Append((Item: Const.GoldID, Count: Gold))
        .Concat(dropItemMng.LootUnderWay.Select(static drop => drop.Harvest).Where(static found => found.Count > 0))
        .AggregateBy(static found => found.Item, 0, static (sum, found) => sum + found.Count)
        .ToDictionary();

    public void PickExpGem(int exp)
    {
        if (GameOver || controlHero == null)
            return;
        var levels = controlHero.AddExp(exp);
        OnHeroExpUpdateEvent?.Invoke();
        for (; levels > 0; levels--)
            HeroLevelUp(controlHero.Level - levels + 1);
    }

    public void PickGold(int amount) => AddGold(amount);

    /// <summary>What the hero's luck makes of some gold.</summary>
    public int GoldWorth(int amount) => (int)(controlHero?.GetAdditionRatio(amount, PassiveType.GoldUp) ?? amount);

    /// <summary>Adds gold, and what the hero's luck makes of it.</summary>
    public void AddGold(int amount) => TakeGold(GoldWorth(amount));

    /// <summary>Draws everything on the ground to the hero.</summary>
    public void PickMagnet()
    {
        if (!CheckHeroVaild)
            return;
        ForAll(Const.ItemTag, controlHero, static (DropBase drop, Hero hero) => drop.Pick(hero.Transform));
    }

    public void PickBottleHp(int percent)
    {
        if (!CheckHeroVaild)
            return;
        controlHero.RecoveryHp(controlHero.BottleHpValue(percent));
        controlHero.PickFood();
    }

    /// <summary>Some items stand for another one.</summary>
    public static int CountedAs(DRItem item) => item.ItemPointing > 0 ? item.ItemPointing : item.Id;

    public void AddItem(DRItem item) => AddItem(CountedAs(item), item.Value);

    /// <summary>Adds what a closed chest held when the battle was won.</summary>
    public void TakeHome((int Item, int Count) treasure)
    {
        if (treasure.Item == Const.GoldID)
        {
            TakeGold(treasure.Count);
        }
        else if (treasure.Count > 0)
        {
            AddItem(treasure.Item, treasure.Count);
            ClientEntry.Global.AddLevelDiamondBoxCount();
        }
    }

    private void TakeGold(int amount)
    {
        Gold += amount;
        OnGoldUpdateEvent?.Invoke(Gold);
    }

    private void AddItem(int id, int count)
    {
        foreach (var known in GetItems)
        {
            if (known.TableId != id)
                continue;
            known.AddCount(count);
            return;
        }

        GetItems.Add(new ItemModel(id, count));
    }

    private void HeroLevelUp(int reached)
    {
        AddWeaponChoices(controlHero!.Surprise ? 2 : 1, reached);
        OnHeroLvUpEvent?.Invoke();
    }
}
