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

    /// <summary>Adds gold, and what the hero's luck makes of it.</summary>
    public void AddGold(int amount)
    {
        Gold += (int)(controlHero?.GetAdditionRatio(amount, PassiveType.GoldUp) ?? amount);
        OnGoldUpdateEvent?.Invoke(Gold);
    }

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

    public void AddItem(DRItem item)
    {
        var id = item.ItemPointing > 0 ? item.ItemPointing : item.Id;
        foreach (var known in GetItems)
        {
            if (known.TableId != id)
                continue;
            known.AddCount(item.Value);
            return;
        }

        GetItems.Add(new ItemModel(id, item.Value));
    }

    private void HeroLevelUp(int reached)
    {
        AddWeaponChoices(controlHero!.Surprise ? 2 : 1, reached);
        OnHeroLvUpEvent?.Invoke();
    }
}
