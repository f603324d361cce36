namespace Gloamfield.Client.Tests.Content;

/// <summary>
/// Checks everything that people write by hand under content/. The game forgives a bad cell; these tests name it:
/// file, line, column and reason.
/// </summary>
[Trait("Category", "Content")]
public class ContentTests
{
    [Fact]
    public void Cells_are_written_as_their_columns_ask() => Check(CellRules.Check);

    [Fact]
    public void Every_id_that_a_cell_names_exists() => Check(ReferenceRules.Check);

    [Fact]
    public void Battle_tables_keep_their_rules() => Check(LevelRules.Check, BattleRules.Check, WeaponRules.Check);

    [Fact]
    public void Tables_of_things_keep_their_rules() => Check(ThingRules.Check, GearRules.Check);

    [Fact]
    public void Tables_of_offers_and_events_keep_their_rules() => Check(OfferRules.Check, EventRules.Check);

    [Fact]
    public void Badges_say_what_an_offer_is_worth() => Check(BadgeRules.Check);

    [Fact]
    public void All_languages_have_all_texts_and_no_idle_ones() => Check(TextRules.Check);

    [Fact]
    public void Every_picture_sound_and_template_that_a_cell_names_exists() => Check(FileRules.Check);

    private static void Check(params Action<GameContent>[] rules)
    {
        var content = new GameContent();
        foreach (var rule in rules)
        {
            try
            {
                rule(content);
            }
            catch (FormatException fault) // from the game's own readers; whoever checks that cell names it
            {
                content.Complaints.Add($"Not all could be checked: {fault.Message}");
            }
        }

        Assert.True(content.Complaints.Count == 0, string.Join('\n', ["", .. content.Complaints]));
    }
}
