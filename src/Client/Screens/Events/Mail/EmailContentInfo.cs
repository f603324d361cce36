/*
 * Shows one letter over the mailbox and lets the player claim its gifts or delete it. SetData
 * keeps the letter and picks the buttons by its state; OnClickBtn reads that state again to choose
 * between the two calls. UIEmail opens letters here and calls CloseIfGone whenever its list is
 * redrawn.
 */
using System.Globalization;
using Gloamfield.Shared.Schema;
using RewardState = Gloamfield.Client.Ui.RewardState;

namespace Gloamfield.Client.Screens.Events;

/// <summary>An open letter. Its title and text are mostly keys, and then it is read in the player's language.</summary>
public sealed class EmailContentInfo : Component
{
    public Image seal = null!;
    public Label heading = null!;
    public Label content = null!;
    public RewardStrip itemlist = null!;
    public UILogicButton claim = null!;
    public UILogicButton delete = null!;
    public UILogicButton putAway = null!;
    public Touchable shade = null!;

    /// <summary>
    /// Blank until the first SetData, so that CloseIfGone has a Uid to compare even before a letter
    /// was opened.
    /// </summary>
    private mail curmail = new();

    private LetterState State => (LetterState)curmail.State;

    /// <summary>
    /// The keys are item ids written as text. One that isn't a whole number makes this throw.
    /// </summary>
    private Dictionary<int, int> Gifts =>
        curmail.Attachs.ToDictionary(static gift => int.Parse(gift.Key, CultureInfo.InvariantCulture), static gift => gift.Value);

    public void SetData(mail letter)
    {
        curmail = letter;
        Object.Active = true;
        seal.Picture = Stage.Pictures.Find(EmaliPrefabItem.PictureOf(letter));
        heading.SetKeyOrWords(letter.Title);
        content.SetKeyOrWords(letter.Content);
        itemlist.Object.Active = letter.Attachs.Count > 0;
        // Claimed gifts are shown as the letter lists them; the others first pass through
        // Keepsakes.Exchange.
        if (State == LetterState.Claimed)
            itemlist.Show(Gifts, RewardState.Claimed);
        else
            itemlist.Show(ClientEntry.Global.Keepsakes.Exchange(Gifts), RewardState.ToCome);
        claim.Object.Active = State == LetterState.HasGifts;
        // A letter that still holds gifts has no delete button, so they can't be thrown away
        // unclaimed.
        delete.Object.Active = State is LetterState.Unread or LetterState.Read or LetterState.Claimed;
    }

    public void Close() => Object.Active = false;

    /// <summary>Its days can be over while it is read.</summary>
    public void CloseIfGone()
    {
        if (!ClientEntry.Global.EmailInfo.Exists(letter => letter.Uid == curmail.Uid))
            Close();
    }

    public void OnClickBtn() => Stage.Begin(async () =>
    {
        if (State != LetterState.HasGifts)
            await ClientEntry.Global.RpcDeleteEmail(curmail.Uid);
        else if (await ClientEntry.Global.RpcReceiveEmaikAward(curmail.Uid) != null)
            Utils.Game.PopRewardUI(ClientEntry.Global.cacheNewItem);
        Close();
    });

    protected override void OnWoken()
    {
        claim.Clicked += OnClickBtn;
        delete.Clicked += OnClickBtn;
        putAway.Clicked += Close;
        shade.Clicked += Close;
    }
}
