using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons.Choice;

namespace Gloamfield.Client.Battles;

// The choices that the hero earns. Whoever leads the hero makes them when it suits: the player in the HUD, a test at once.
public sealed partial class Battle
{
    private const float ChoicePause = 1; // seconds of fight

    private readonly Queue<int> _levelUpCaches = new();
    private WeaponOffers? _weaponOffers;
    private double _nextChoice; // in game time

    public WeaponOffers WeaponOffers => _weaponOffers ??= new WeaponOffers(this);

    /// <summary>Weapon choices that the hero has earned and not made yet.</summary>
    public int WaitingWeaponChoices => _levelUpCaches.Count;

    /// <summary>
    /// Whether the next choice may be made. A magnet can earn several at once: between two the fight goes on. Gifts come before it.
    /// </summary>
    public bool IsChoiceDue => _levelUpCaches.TryPeek(out var earnedAt) && (earnedAt == 0 || Stage.Clock.GameTime >= _nextChoice);

    /// <summary>The level that has earned each of them; 0 for a gift.</summary>
    public IReadOnlyCollection<int> WaitingChoices => _levelUpCaches;

    /// <param name="heroLevel">The level that has earned them; 0 for a gift.</param>
    public void AddWeaponChoices(int count, int heroLevel = 0)
    {
        for (; count > 0; count--)
            _levelUpCaches.Enqueue(heroLevel);
    }

    /// <summary>The oldest of the earned choices is being made.</summary>
    /// <returns>The level that has earned it; 0 for a gift.</returns>
    public int TakeWeaponChoice()
    {
        _nextChoice = Stage.Clock.GameTime + ChoicePause;
        return _levelUpCaches.TryDequeue(out var heroLevel) ? heroLevel : 0;
    }

    /// <summary>The level, from 0, of a weapon or passive of the hero; -1 for one that it doesn't have, and while it is dead.</summary>
    public int GetWeaponLevel(int id) => CheckHeroVaild ? controlHero.weaponControl.GetWeaponLevel(id) : -1;

    /// <summary>Gives the hero what was chosen.</summary>
    public void ChooseWeapon(DRWeapon row)
    {
        if (controlHero is not { } hero)
            return;
        for (var times = hero.DoubleWeaponLevUp ? 2 : 1; times > 0; times--)
            hero.weaponControl.UpdateWeapon(row, countLimit: false);
    }

    /// <summary>The player has been given choices, or has made such a one. They come before the fight, and only once.</summary>
    public void SaveGifts() => ClientEntry.Global.SaveGain(save =>
    {
        controlHero!.SaveWeapons(save);
        pet?.Save(save); // it grows with them
        save.SaveChoices(this);
    });

    /// <summary>Some heroes may choose before the first enemy comes.</summary>
    private void GrantOpeningChoice()
    {
        if (!ContinueFight && controlHero!.GetData(ActorAttribute.Talent) > 0)
            AddWeaponChoices(1);
    }
}
