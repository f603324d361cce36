/*
 * Turns server error codes into the keys of the tips shown to the player. GetErrString maps a
 * number straight to a key, while GetMsgErrString finds a code's name inside a text and then hands
 * that code to GetErrString. RedeemErrCode falls back on both for codes it has no words for.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Net;

/// <summary>The words for most calls.</summary>
public sealed class ProcessErrCode : BaseProcessErrCode
{
    /// <summary>
    /// The cast does not check its number, so an unknown code reaches the last arm: 99999 would
    /// read "ErrorCode 99999" if no member had that value.
    /// </summary>
    public override string GetErrString(int _code) => (err)_code switch
    {
        err.SystemError => "Tips_SystemError",
        err.BadInput or err.ConfigError => "Tips_ParametersInvalid",
        err.NotAllowed => "Tips_NoPermission",
        err.GoldNotEnough => "Tips_GoldNotEnough",
        err.CostNotEnough => "Tips_ItemCountNotEnough",
        err.TimesMaxLimit => "Tips_CountNotEnough",
        err.PreNotFinish => "Tips_NoFinished",
        err.AlreadySign => "Tips_AlreadySignIn",
        err.NoRewardFind => "Tips_RewardLost",
        err.AlreadyBought => "Tips_AlreadyBuy",
        err.AlreadyRecieved => "Tips_Task_RewardReceived",
        err.UnableReceiveReward => "Tips_UnableReward",
        err.GemNotEnough => "Tips_DiamondNotEnoughBuy",
        err.NotOpen => "Tips_NotOpen",
        err.OutDate => "Tips_OutDate",
        err.Unpurchase => "Tips_Unpurchase",
        err.LevelNotEnough => "Tips_LevelNotEnough",
        err.RequestTooOften => "Tips_RequestTooOften",
        err.IllegalShop => "Tips_IllegalShop",
        err.ChapterLock => "Tips_ChapterLock",
        err.ProductIdentifyFailed => "Tips_UnknownOffer",
        err.ActivityNotOpen => "Tips_EventNotOn",
        err.LevelSeedError => "Tips_OtherBattle",
        err.LevelPassError => "Tips_BattleTooShort",
        _ => $"ErrorCode {_code}",
    };

    /// <summary>The tip of the first code whose name is in the text, else the text itself.</summary>
    public override string GetMsgErrString(string _message)
    {
        // Walks the numbers upwards, so the lowest matching code wins; names beyond ChapterLock
        // are not looked for.
        for (var code = err.SystemError; code <= err.ChapterLock; code++)
        {
            // Matches case-sensitively, anywhere in the text.
            if (_message.Contains(code.ToString()))
                return GetErrString((int)code);
        }

        return _message;
    }
}
