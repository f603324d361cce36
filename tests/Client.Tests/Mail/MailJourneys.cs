/*
 * Plays the mailbox by way of the hub's menu: letters are read, claimed, thrown away, run out or
 * arrive while the screens are open. OpenMailbox is the way in, and the tests compare the rows on
 * the screen with the game's own list of letters. Rows are collected anew on each use, so they
 * show the list as it is after a click or a move of the clock.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Tests.Mail;

public sealed class MailJourneys : IDisposable
{
    private readonly TestGame _game = new(passed: 7); // the festival is on

    private List<EmaliPrefabItem> Rows => _game.All<EmaliPrefabItem>();

    [Fact]
    [Opens("UIEmail")]
    public void The_welcome_letter_is_claimed_once_and_can_then_be_thrown_away()
    {
        var diamonds = _game.Global.GetOwned(ItemIds.Diamonds);
        Assert.True(HasDot("Menu"));
        var letter = OpenMailbox().info;
        _game.Click(Rows.Single().button);
        Assert.Equal(("Welcome to the field!", false), (letter.heading.Text, letter.delete.Object.Active));
        _game.Click(letter.claim);
        _game.WaitFor<UIAward>();
        Assert.False(HasDot("Menu"));

        _game.Restart();
        _game.ClosePopUps();
        // The mailbox has to be opened and fetched again, since the earlier page belonged to the
        // game before the restart.
        letter = OpenMailbox().info;
        _game.Click(Rows.Single().button);
        Assert.Equal((diamonds + 50, false), (_game.Global.GetOwned(ItemIds.Diamonds), letter.claim.Object.Active));
        _game.Click(letter.delete);
        Assert.Empty(Rows);
        Assert.True(_game.WaitFor<UIEmail>().emailList.emptyHint!.Active);
    }

    [Fact]
    public void A_letter_that_somebody_wrote_by_hand_is_shown_as_it_is()
    {
        // Title and content are plain words here, not keys of the text table, and the braces must
        // come through without being filled in.
        _game.Global.EmailInfo.Insert(0, new mail { Uid = "by-hand", Title = "Sorry!", Content = "Back at {8}.", State = 2 });
        var letter = OpenMailbox().info;
        var row = Rows.Single(static row => row.title.Text == "Sorry!");

        _game.Click(row.button);

        Assert.Equal(("Sorry!", "Back at {8}."), (letter.heading.Text, letter.content.Text));
    }

    [Fact]
    public void A_letter_counts_its_days_and_goes_while_the_mailbox_is_open()
    {
        var letter = OpenMailbox().info;
        _game.Click(Rows.Single().button);
        _game.MoveClock(TimeSpan.FromDays(28));
        Assert.Equal("1d left", Rows.Single(static row => row.title.Text.StartsWith("Welcome to")).overdue.Text);
        Assert.True(letter.Object.Active);

        // One day was left after 28, so three more carry the letter past its end.
        _game.MoveClock(TimeSpan.FromDays(3));
        Assert.DoesNotContain(Rows, static row => row.title.Text.StartsWith("Welcome to"));
        Assert.False(letter.Object.Active); // its gifts can't be claimed any more
    }

    [Fact]
    public void What_a_round_leaves_unclaimed_comes_into_the_open_mailbox_once_and_on_top()
    {
        var letter = OpenMailbox().info;
        _game.MoveClock(TimeSpan.FromDays(14));
        Assert.Distinct(_game.Global.EmailInfo.Select(static mail => mail.Uid));
        // The welcome letter is the oldest and must stay last, with the new ones above it.
        Assert.StartsWith("Welcome to", Rows[^1].title.Text);

        _game.Click(Rows[0].button);
        // Single also demands that just one letter brings its own text. The attachment's key is
        // the item's number written as text.
        var (item, count) = _game.Global.EmailInfo.Single(static mail => mail.Content.Length > 0).Attachs.First();
        var before = _game.Global.GetOwned(int.Parse(item));
        _game.Click(letter.claim);
        _game.Back();

        Assert.Equal(before + count, _game.Global.GetOwned(int.Parse(item)));
        Assert.Equal((true, false), (Rows[0].redDot.Active, Rows[^1].redDot.Active));
    }

    [Fact]
    public void News_of_a_letter_that_cannot_be_read_costs_only_that_letter()
    {
        // Letter a has a word where b has a number for its state, so only a fails to be read and
        // leaves one error.
        const string news = """{"a":{"uid":"a","state":"bat"},"b":{"uid":"b","title":"Sorry!","state":2}}""";

        _game.Global.BindReceivedNotification(new Push((int)GameNoticeCode.MailUpdate, news));

        Assert.Equal("Sorry!", _game.Global.EmailInfo.Last().Title);
        Assert.Single(_game.Errors);
        _game.Errors.Clear();
    }

    [Fact]
    public void An_open_letter_fits_in_every_language_and_Escape_closes_it_first()
    {
        var mailbox = OpenMailbox();
        foreach (var language in ScreenTests.Languages)
        {
            _game.Speak(language);
            _game.Click(Rows.Single().button);
            _game.Run(seconds: 0.5f);
            Assert.Empty(ScreenCheck.Complaints(mailbox));
            // Back closes the letter but not the mailbox, so the next language finds the row
            // again.
            _game.Back();
        }
    }

    public void Dispose() => _game.Dispose();

    private UIEmail OpenMailbox()
    {
        _game.Click(UIMain.Current!.FindButton("Menu")!);
        _game.Click(UIMain.Current.FindButton("Mail")!);
        var mailbox = _game.WaitFor<UIEmail>();
        _game.Run(seconds: 0.5f);
        return mailbox;
    }
}
