/*
 * Keeps the player's list of letters in step with the server. A full request refills the list,
 * pushes and single-letter replies patch it, and a granted delete cuts it. Each of these paths
 * ends in AnnounceEmails, so the red dot and the listeners follow the changed list.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The player's letters.
public sealed partial class GlobalComponent
{
    /// <summary>A letter has come, changed or gone.</summary>
    public static event Action? EmailsChanged;

    /// <summary>A letter has its text and gifts only once it has been opened.</summary>
    public List<mail> EmailInfo { get; } = [];

    public async Task RpcGetEmailInfo(int version)
    {
        // Without a reply the old list stays as it was.
        if (await Ask(C_SMsg.rpc_get_mail_info, version) is not { } reply)
            return;
        EmailInfo.Clear();
        EmailInfo.AddRange(reply.Mails.Select(LetterOf));
        AnnounceEmails();
    }

    public async Task<mail?> RpcCheckEmailContent(string uid) => TakeLetter(await Ask(C_SMsg.rpc_look_mail, uid));

    /// <summary>Claims the gifts in a letter.</summary>
    public async Task<mail?> RpcReceiveEmaikAward(string uid)
    {
        var letter = TakeLetter(await AskForReward(C_SMsg.rpc_get_mail_award, uid, SDKDefine.CR_Mail));
        if (letter != null)
            MDEvent_Mail(letter);
        return letter;
    }

    /// <returns>The letter that has gone from the list.</returns>
    public async Task<mail?> RpcDeleteEmail(string uid)
    {
        // The list is searched only after the server has agreed, so null means either a refusal or
        // a letter that was not listed.
        if (!await Tell(C_SMsg.rpc_del_mail, uid) || EmailInfo.Find(letter => letter.Uid == uid) is not { } gone)
            return null;
        EmailInfo.Remove(gone);
        AnnounceEmails();
        return gone;
    }

    private static mail LetterOf(RetMail head) =>
        new() { Uid = head.Uid, Title = head.Title, State = head.State, SendTime = head.SendTime };

    private static void AnnounceEmails()
    {
        RedDotManage.Instance.UpdateRedHot(RedDotType.Email);
        EmailsChanged?.Invoke();
    }

    [InitialRequest(10)]
    private Task ReadEmails() => RpcGetEmailInfo(StandaloneGame.Instance!.serverVersion);

    private void UpdateEmailInfo(string content)
    {
        foreach (var head in Pushed<RetMail>("UpdateEmailInfo:", content))
        {
            // Removing first keeps one entry per Uid; a changed letter moves to the end and holds
            // only its head again.
            EmailInfo.RemoveAll(letter => letter.Uid == head.Uid);
            EmailInfo.Add(LetterOf(head));
        }

        AnnounceEmails();
    }

    private mail? TakeLetter(mail? letter)
    {
        // FindIndex gives -1 for an unlisted letter, which is returned without being added or
        // announced.
        if (letter == null || EmailInfo.FindIndex(listed => listed.Uid == letter.Uid) is not (>= 0 and var index))
            return letter;
        EmailInfo[index] = letter;
        AnnounceEmails();
        return letter;
    }
}
