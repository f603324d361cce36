/*
 * Maps each wording, a text with its numbers replaced by "#", to the measure that finds those
 * numbers in play. A test looks a promise up by its wording, runs the measure and compares what it
 * finds with the numbers of the text, position by position. A key must therefore match the English
 * text exactly, and a measure must return its numbers in the order in which the text names them.
 * Building the table runs no battle: Compare, See and the like only make delegates, and the fights
 * begin when one is called with a promise.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons.Morvek;
using Gloamfield.Client.Battles.Weapons.Pets.Storm;
using Gloamfield.Client.Battles.Weapons.Pets.Support;
using Gloamfield.Client.Battles.Weapons.Thunder;
using Gloamfield.Client.Battles.Weapons.UAV;
using Gloamfield.Client.Battles.Weapons.Wand;

namespace Gloamfield.Client.Tests.Equipment;

/// <summary>For each wording, what has to be measured for its numbers. How that is done has its own file.</summary>
internal static partial class PromiseMeasures
{
    /// <summary>
    /// These shared measures have to stand above the table. Static initialisers run in the order of
    /// the text, so a field below it would still be null when the table takes it. This one compares
    /// the damage of one hit by each weapon: 500 without the trick and 600 with it give 20.
    /// </summary>
    private static readonly Measure Harder = Compare(PercentMore, Weapons(Hit));
    /// <summary>
    /// A plain difference, since the texts name a count: three shots that become four give 1. A
    /// weapon whose usual Amount is 0 is not looked at.
    /// </summary>
    private static readonly Measure MoreAtOnce = Compare(More, Each(static weapon => weapon.Amount));
    /// <summary>
    /// For texts that name seconds. Those that name a percentage of the duration compare the same
    /// value with PercentMore instead.
    /// </summary>
    private static readonly Measure LongerBySeconds = Compare(More, Each(static weapon => weapon.duration));
    /// <summary>
    /// Less subtracts the new value from the usual one, so a shorter wait comes out positive: from
    /// 5 seconds to 4 gives 1.
    /// </summary>
    private static readonly Measure SoonerBySeconds = Compare(Less, Each(static weapon => weapon.RealCoolDown));
    /// <summary>
    /// The same wait as a share of the usual one: from 5 seconds to 4 gives 20.
    /// </summary>
    private static readonly Measure SoonerByPercent = Compare(PercentLess, Each(static weapon => weapon.RealCoolDown));
    /// <summary>
    /// Reads the weapon's own speed value and follows no shot, so it needs no enemy on the field:
    /// from 10 to 12 gives 20.
    /// </summary>
    private static readonly Measure Faster = Compare(PercentMore, Each(static weapon => weapon.speed));
    /// <summary>
    /// Reads the weapon's range and not the size of its shots; Sizes is there for what can be seen
    /// on the field.
    /// </summary>
    private static readonly Measure Wider = Compare(PercentMore, Each(static weapon => weapon.range));
    /// <summary>
    /// A ratio, because these texts speak in multiples: "twice" is read as 2 and "half" as 0.5. A
    /// push of 3 that becomes 6 gives 2.
    /// </summary>
    private static readonly Measure PushesFarther = Compare(Times, Weapons(Push));
    /// <summary>
    /// Counts kills up to the first drop of any kind, so it checks how often something falls, not
    /// what. That is why the wordings about gear, meals, gold and drawings can share it.
    /// </summary>
    private static readonly Measure Loot = See(KillsUntilLoot);

    /// <summary>By wording.</summary>
    public static IReadOnlyDictionary<string, Measure> All { get; } = new Dictionary<string, Measure>
    {
        // What the hero is
        ["Maximum health +#%"] = Compare(PercentMore, Hero(static hero => hero.MaxHp)),
        ["#% faster on your feet"] = Compare(PercentMore, Hero(static hero => hero.Speed)),
        ["Collects from #% farther"] = Compare(PercentMore, Hero(static hero => hero.PickRange)),
        ["Critical chance +#%"] = Compare(More, Hero(CriticalChance)),
        ["#% chance to send anybody small home at once"] = Compare(More, Hero(static hero => hero.SeckillProb / 10f)),
        ["# more free reroll each battle"] = Compare(More, Field(static test => test.Battle.RefreshWeaponAmountLimit)),
        ["Experience +#%"] = Compare(PercentMore, PickedUp(ItemType.GemExp, LearnFrom)),
        ["Gold +#%"] = Compare(PercentMore, PickedUp(ItemType.Gold, EarnFrom)),

        // Hits given and taken
        ["Damage +#%"] = Harder,
        ["Critical damage +#%"] = Compare(More, Field(CriticalHit)),
        ["Damage to elites and bosses +#%"] = Compare(PercentMore, Field(static test => FirstBlow(test, ActorType.EnemyBoss))),
        ["Unhurt enemies take #% more from the first hit"] = Compare(PercentMore, Field(static test => FirstBlow(test))),
        ["Healthier enemies take more damage, up to +#%"] = Compare(PercentMore, Field(static test => FirstBlow(test))),
        ["#% less damage taken"] = Compare(PercentLess, Field(static test => Bite(test, percent: 10))),
        ["Every hit hurts # points less"] = Compare(Less, Field(static test => Bite(test, percent: 10))),
        ["Enemy shots hurt #% less (doesn't stack)"] = Compare(PercentLess, Hero(static hero => hero.BulletDmgRate)),

        // Health
        ["Meals heal #% more"] = Compare(PercentMore, Field(static test => Healed(test, () => test.Battle.PickBottleHp(20)))),
        ["All healing +#%"] = Compare(PercentMore, Field(static test => Healed(test, () => test.Hero.RecoveryHp(1000)))),
        ["Every level-up heals #% of your health"] =
            Compare(More, Field(static test => Healed(test, () => test.Battle.PickExpGem(test.Hero.ExpNeeded)))),
        ["Every # seconds +#% health"] = See(static test => Every(test, Health, step: 0.5, static test => test.Run(seconds: 0.5f))),
        ["Every # seconds on the move heal #% of your health"] = See(static test =>
        {
            // He has to be moving before the count begins, or the time would pass without bringing
            // the healing nearer.
            test.Steer(Vector2.UnitX);
            // The step must equal the seconds of each run, because Every multiplies it by the
            // number of runs: 30 runs of a tenth give 3 seconds.
            return Every(test, Health, step: 0.1, static test => test.Run(seconds: 0.1f));
        }),
        ["Every # small enemies heal #% of your health"] = See(static test => Every(test, Health, step: 1, Kill)),
        ["Every # small enemies: critical chance +#%"] = See(static test => Every(test, CriticalChance, step: 1, Kill)),
        ["Every #% of health lost: critical chance +#%, up to #%"] = See(static test =>
        {
            // Each bite takes one percent and is healed again, so the number of bites is the
            // percentage lost in all: ten bites from one gain to the next give 10. It relies on
            // the effect adding up losses, not looking at the health he has left.
            var step = Every(test, CriticalChance, step: 1, static test => Bite(test, percent: 1));
            // Bites on far beyond any gain that is still to come, so that the chance stands at its
            // upper limit when it is read.
            for (var bites = 0; bites < 1000; bites++)
                Bite(test, percent: 1);
            // Three numbers in the order of the text: the loss for each gain, the gain and the
            // limit. The last is his whole critical chance, so it fits the text only if he has
            // none to begin with.
            return [.. step, CriticalChance(test.Hero)];
        }),
        ["Once a battle you get up again with #% health"] = See(static test =>
        {
            // Strikes him down directly, so that neither armour nor a shield has a say in whether
            // he falls.
            test.Hero.KillSelf();
            // Getting up takes time; read at once, his health would still be that of the fallen
            // hero.
            test.Run(seconds: 3);
            // The 100.0 comes first to keep the division from being one of whole numbers, which
            // would give 0 for anything below full health.
            return [100.0 * test.Hero.Hp / test.Hero.MaxHp];
        }),

        // Moments
        ["Below #% health: attack +#% (doesn't stack)"] = See(static test => RageFrom(test, first: 100, step: -1)),
        ["Above #% health: attack +#%"] = See(static test => RageFrom(test, first: 1, step: 1)),
        ["A cheer for each elite or boss: attack +#% for # seconds"] = See(static test => Lasting(test, Attack, BeatElite)),
        ["Every cheer: critical chance +#% for # seconds"] = See(static test => Lasting(test, CriticalChance, BeatElite), CheerForAnElite),
        ["When gear makes you untouchable: attack +#% for # seconds"] =
            See(static test => Lasting(test, Attack, static test => Bite(test, percent: 10)), UntouchableWhenHurt),
        ["When hurt, # seconds untouchable, once every # seconds (doesn't stack)"] = See(Untouchable),
        ["Beating an elite or a boss gives a shield for # hit"] = See(static test =>
        {
            // The shield is earned by the victory, so it has to come before the reading.
            BeatElite(test);
            // The amount itself and not a difference, as See fights no battle without the promise.
            return [test.Hero.ShieldAmount];
        }),
        ["Burning rings and ground of charms hurt #% more"] = Compare(PercentMore, Field(static test => Ring(test).Damage), BurningRing),
        ["Burning rings and ground of charms reach #% farther"] = Compare(PercentMore, Field(static test => Ring(test).Width), BurningRing),
        ["Every # enemies drop gear or a charm"] = Loot,
        ["Every # enemies drop a hot meal"] = Loot,
        ["Every # enemies drop gold"] = Loot,
        ["Every # enemies drop a drawing"] = Loot,

        // All weapons
        ["Everything lasts #% longer"] = Compare(PercentMore, Each(static weapon => weapon.duration)),
        ["Weapon effects last # second longer"] = LongerBySeconds,
        ["Shots fly #% faster"] = Faster,
        ["Areas and shots #% larger"] = Compare(PercentMore, Sizes),
        ["Weapons ready #% sooner"] = Compare(PercentLess, Each(static weapon => // drones and what never rests keep their own time
            weapon is UAVWeapon || weapon.LevelData!.CoolDown[0] == 0 ? 0 : weapon.RealCoolDown)),

        // One weapon
        ["The bat pushes # as far: safer, but fewer hits"] = PushesFarther,
        ["Guardian Balls push # as far: safer, but fewer hits"] = PushesFarther,
        ["Daggers hit #% harder"] = Harder,
        ["The ball hits #% harder"] = Harder,
        ["Bonfire Night burns #% hotter"] = Harder,
        ["Daggers start # level higher"] = Compare(More, Each(static weapon => 1 + weapon.Level)),
        ["# more sickle"] = MoreAtOnce,
        ["# more bolts"] = MoreAtOnce,
        ["# more boomerang before it evolves"] = MoreAtOnce,
        ["# more rocket in the Grand Finale"] = MoreAtOnce,
        ["The staff fires # more fan of bolts each time"] = Compare(More, Weapons(FansAtOnce)),
        ["Comets pierce # more enemy"] = Compare(More, Each(static weapon => weapon is MorvekWeapon ? 1 + weapon.Passthrough : 0)),
        ["The first cut of each throw heals #%"] = Compare(More, Each(static weapon => 1 + 100 * weapon.EffectLifeRecovery)),
        ["The beam lasts # seconds longer"] = LongerBySeconds,
        ["The beam grows #% stronger every second"] = Compare(More, Each(static weapon => 1 + 100 * ((WandWeapon)weapon).DamageUpS)),
        ["Golden Goal plays # second longer"] = LongerBySeconds,
        ["Surprise Boxes last # seconds longer"] = LongerBySeconds,
        ["Rockets ready # second sooner"] = SoonerBySeconds,
        ["Claws ready #% sooner"] = SoonerByPercent,
        ["The staff is ready #% sooner"] = SoonerByPercent,
        ["# as wide a field, # the stink"] = Both(Compare(Times, Each(static weapon => weapon.range)), Compare(Times, Weapons(Hit))),
        ["Small enemies beaten by Royal Stink pay #"] = Compare(Times, Each(static weapon => weapon.DoubleExp ? 2 : 1)),
        ["Judgement Day rings # as wide"] = Compare(Times, Each(static weapon => ((ThunderWeapon)weapon).AreaRangeRate)),
        ["#% faster while you wear the cloak"] = Compare(PercentMore, Weapons(static (test, _) => test.Hero.Speed)),
        ["Crowns roll #% faster"] = Faster,
        ["The Drone Show fires faster and blasts #"] = Compare(Times, Each(static weapon => ((UAVWeapon)weapon).DmgRange > 0 ? 2 : 1)),
        ["The Dusk Cannon reaches #% wider"] = Wider,

        // Pets
        ["All pets' health +#%"] = OfPets(ActorAttribute.MaxHp),
        ["All pets' attack +#%"] = OfPets(ActorAttribute.Ap),
        ["Snowballs ready # second sooner"] = SoonerBySeconds,
        ["# more quill"] = MoreAtOnce,
        ["Eggs last # second longer"] = LongerBySeconds,
        ["Lightning hits #% harder"] = Compare(PercentMore, Each(static weapon => ((GodThunder)weapon).thunderDmg)),
        ["# more bolt"] = Compare(More, Each(static weapon => ((GodThunder)weapon).thunderAmount)),
        ["# more cracker"] = MoreAtOnce,
        ["Finds gold # second sooner"] = SoonerBySeconds,
        ["Finds #% more gold"] = Compare(PercentMore, Each(static weapon => ((FuncCreateGold)weapon).GoldValue)),
        ["#% faster while untouchable"] = Compare(PercentMore, Weapons(static (test, weapon) =>
        {
            // Sets the weapon off by hand, so the look needn't wait for its cooldown. The bonus
            // holds only while the weapon makes him untouchable, so the speed has to be read right
            // after.
            weapon.CustomEmitter();
            // The value is the hero's speed, but it is listed under the weapon's name, as Weapons
            // does for all that it looks at.
            return test.Hero.Speed;
        })),
        ["Untouchable # seconds longer"] = LongerBySeconds,
        ["Fetches # second sooner"] = SoonerBySeconds,
        ["Fetches from #% farther"] = Wider,

        // What films earn
        ["Free gold # more time a day"] = See(static _ => [Perks.Times(Perk.ShopFreeGoldCount)]),
        ["Free diamonds # more time a day"] = See(static _ => [Perks.Times(Perk.ShopFreeDiamondCount)]),
        ["Barn Chest # hours sooner"] = See(static _ => [Perks.Times(Perk.NormalBoxADTime)]),
        ["Royal Chest # hours sooner"] = See(static _ => [Perks.Times(Perk.AdvancedBoxADTime)]),
        ["Patrol income +#%"] = See(static _ => [Perks.PatrolBonus]),
        ["# more bomb for a film each battle"] = Compare(More, Field(static _ => ClientEntry.Global.AdBombCount)),
        ["# more magnet for a film each battle"] = Compare(More, Field(static _ => ClientEntry.Global.AdMagnetCount)),
        ["# more revive for a film each day"] = Compare(More, Field(static _ => ClientEntry.Global.ADResurrectionCount)),
        ["Armourer's Chests: # more film for prizes each day"] = Compare(More, Field(static _ => ClientEntry.Global.ADSkillTurnTableCount)),
        ["# more Gloam Chest in battles each day"] = Compare(More, Field(static _ => ClientEntry.Global.DiamondBoxLimit)),
        ["# seconds untouchable after a revive"] =
            See(static test => [Lasting(test, static hero => hero.God ? 1 : 0, static test => test.Hero.Resurrection(hpRate: 100))[1]]),
        ["Gold picked up in battle +#%"] = See(static _ => [100 * Perks.Of(Perk.AddBattleSetttleGold)]),
    };

    /// <summary>
    /// Asks anew each time instead of keeping the object, so a measure reads the perks as they are
    /// in its own battle, after the promise has been earned.
    /// </summary>
    private static Perks Perks => ClientEntry.Global.Perks;
}
