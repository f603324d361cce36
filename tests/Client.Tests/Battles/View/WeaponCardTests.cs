/*
 * Checks what a weapon card tells the player: the gain in numbers, the stars and whether the text
 * fits. The constructor begins a sample battle and equips the hero with all weapons of type 1,
 * which the last test walks through. The star test begins another battle, because its rule has to
 * be set beforehand. Texts come either straight from WeaponGains or from the first card of the
 * HUD's choice page.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Client.Tests.Ui;

namespace Gloamfield.Client.Tests.Battles.View;

public sealed class WeaponCardTests : IDisposable
{
    private readonly TestScreens _screens = new();

    public WeaponCardTests()
    {
        BattleScreenSamples.Begin();
        foreach (var row in Weapons)
            Battle.Instance.controlHero!.weaponControl.EquipWeapon(row.Id);
    }

    private static IEnumerable<DRWeapon> Weapons => Utils.Table.LoadAll<DRWeapon>().Where(static row => row.Type == 1);

    /// <summary>
    /// Levels count from 0, so 0 to 1 is the first improvement. The expected text may itself hold a
    /// colour tag, since a loss stands in another colour within the gain.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, "+30% damage")] // from 1.15 to 1.5
    [InlineData(1, 2, 3, "-18% wait")]
    [InlineData(3, 0, 1, "+2 at a time")]
    [InlineData(2, 0, 2, "+1 at a time, +38% damage")] // two levels at once
    [InlineData(16, 0, 1, "+1 at a time, <color=#c8283c>-15% damage")] // what a level costs is no gain
    [InlineData(101, 0, 1, "+25%")]
    public void A_card_says_by_how_much_the_weapon_gets_better(int weapon, int from, int to, string coloured)
    {
        var text = WeaponGains.Describe(Utils.Table.Load<DRWeapon>(weapon)!, from, to, withPurpose: true);

        Assert.Contains($">{coloured}</color>", text.Replace("\u2060", "")); // which keeps a gain in one line
    }

    [Fact]
    public void A_passive_that_is_won_says_what_it_gives_now_and_one_to_choose_also_what_it_gave()
    {
        var muscles = Utils.Table.Load<DRWeapon>(101)!;

        // Counting percent signs counts the values shown: one for a passive already won, two when
        // the old value stands beside the new one.
        Assert.Equal([1, 2], new[] { false, true }.Select(isChoice =>
            WeaponGains.Describe(muscles, 0, 1, withPurpose: isChoice).Count(static letter => letter == '%')));
    }

    [Theory]
    [InlineData(102)] // a passive that the hero doesn't have
    [InlineData(106)]
    [InlineData(10)] // a weapon that he doesn't have
    public void Where_choices_count_twice_a_card_shows_the_level_that_comes_of_it(int id)
    {
        const int doubleSurprise = 19;
        // The rule must be in place before Begin, which sets up a battle where the hero lacks the
        // weapons that the constructor gave him.
        StandaloneGame.Instance!.TestLevelBuffID = [doubleSurprise];
        BattleScreenSamples.Begin();
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIBattle);
        _screens.Stage.Step();
        var (row, card) = (Utils.Table.Load<DRWeapon>(id)!, BattleScreenSamples.Hud.LvUpPage.selectList[0]);

        for (var choice = 0; choice < 3; choice++)
        {
            // The card is filled before the choice is made and compared afterwards, so its stars
            // are a forecast. Levels start at 0: a first choice that counts twice ends at level 1,
            // which means two stars.
            card.SetData(row, [], static _ => { });
            Battle.Instance.ChooseWeapon(row);
            Assert.Equal(Battle.Instance.GetWeaponLevel(id) + 1, card.NormalStar.stars.Count(static star => star.Object.Active));
        }
    }

    [Fact]
    public void Every_level_of_every_weapon_has_a_number_and_fits_its_card_in_every_language()
    {
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIBattle);
        var choice = BattleScreenSamples.Hud.LvUpPage;
        choice.OpenPage(heroLevel: 2);
        _screens.Stage.Run(seconds: 1);
        var (card, complaints) = (choice.selectList[0], new List<string>());
        foreach (var language in ScreenTests.Languages)
        {
            _screens.Speak(language);
            foreach (var weapon in Battle.Instance.controlHero!.weaponControl.equWeapons)
            {
                // The last level is left out, as there is no further gain to describe from there.
                for (var level = 0; level < Const.MaxWeaponLevel - 1; level++)
                {
                    weapon.SetLevel(level);
                    card.SetData(weapon.TableData, choice.normalWeapons, static _ => { });
                    _screens.Stage.Step();
                    // The digit after the sign must not be 0, so a card that promises "+0%" fails.
                    Assert.Matches("[+-][1-9]", card.DescLabel.Text);
                    complaints.AddRange(ScreenCheck.Complaints(BattleScreenSamples.Hud).Select(complaint => $"{language}: {complaint}"));
                }
            }
        }

        // Complaints are gathered over all languages and reported together, so one run shows
        // everything that doesn't fit.
        Assert.True(complaints.Count == 0, string.Join('\n', complaints.Distinct()));
    }

    public void Dispose() => _screens.Dispose();
}
