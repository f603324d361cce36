using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Net;

/// <summary>The words for a gift code that was not taken.</summary>
public sealed class RedeemErrCode : BaseProcessErrCode
{
    // In this order they are looked for in a text.
    private static readonly (err Code, string Tip)[] Tips =
    [
        (err.AlreadyRecieved, "Tips_CodeFail_Used"),
        (err.UnableReceiveReward, "Tips_CodeFail_Expired"),
        (err.LevelNotEnough, "Tips_CodeFail_Lv"),
        (err.OutDate, "Tips_CodeFail_Expired"),
        (err.BadInput, "Tips_CodeFail_Error"),
    ];

    private readonly ProcessErrCode _normalTemplate = new();

    public override string GetErrString(int _code) =>
        Tips.FirstOrDefault(tip => (int)tip.Code == _code).Tip ?? _normalTemplate.GetErrString(_code);

    public override string GetMsgErrString(string _message) =>
        Tips.FirstOrDefault(tip => _message.Contains(tip.Code.ToString())).Tip ?? _normalTemplate.GetMsgErrString(_message);
}
