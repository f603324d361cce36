using System.Text.Json;
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using Google.Protobuf;

namespace Gloamfield.Client.State;

/// <summary>Leads news from the server to whatever they change.</summary>
public sealed partial class GlobalComponent
{
    public static event Action<GameUser>? UserUpdate;

    /// <summary>Who the player is to the server.</summary>
    public GameUser? User { get; private set; }

    /// <summary>Listens to the current connection; once, however often it is called.</summary>
    public void RegisterGameNotice()
    {
        if (_connection?.Socket is not { } socket)
            return;

        socket.ReceivedNotification -= BindReceivedNotification;
        this.Listen(
            () => socket.ReceivedNotification += BindReceivedNotification, () => socket.ReceivedNotification -= BindReceivedNotification);
    }

    /// <summary>The JSON of a push's messages, in order. Each stands there as an object, or as a text that holds one.</summary>
    private static IEnumerable<string> PushedTexts(string content) =>
        JsonElement.Parse(content).EnumerateObject().Select(static member => member.Value.ToString());

    /// <summary>A push's messages, in order. One that can't be read is logged and the rest goes on.</summary>
    /// <param name="heading">Stands before the push in the log.</param>
    private static List<T> Pushed<T>(string heading, string content) where T : IMessage, new()
    {
        Utils.Debugger.Log(heading + content);
        var messages = new List<T>();
        foreach (var json in PushedTexts(content))
        {
            try
            {
                messages.Add(JsonParser.Default.Parse<T>(json));
            }
            catch (IOException fault)
            {
                Utils.Debugger.LogError($"The {typeof(T).Name} {json} can't be read", fault);
            }
        }

        return messages;
    }

    /// <summary>A push that fails is logged and the next one is heard all the same.</summary>
    public void BindReceivedNotification(Push notification) => Stage.Begin(() => Apply(notification));

    private async Task Apply(Push notification)
    {
        var content = notification.Content;
        switch ((GameNoticeCode)notification.Code)
        {
            case GameNoticeCode.WalletUpdate:
                updateWallet(content, _init: false);
                break;
            case GameNoticeCode.AccountUpdate:
                await ReadUser();
                break;
            case GameNoticeCode.EquipUpdate:
                updateEquip(content);
                break;
            case GameNoticeCode.RewardNotice:
                RewardNotice(content);
                break;
            case GameNoticeCode.EnergeInfoUpdate:
                Utils.Debugger.Log("EnergeInfoUpdate:" + content);
                break;
            case GameNoticeCode.TaskInfoUpdate:
                UpdateTask(content);
                break;
            case GameNoticeCode.SevenDaysUpdate:
                await UpdateSevenDays(content);
                break;
            case GameNoticeCode.NoviceSignUpdate:
                UpdateNewbieInfo(content);
                break;
            case GameNoticeCode.MailUpdate:
                UpdateEmailInfo(content);
                break;
            case GameNoticeCode.SuperGachaActivityUpdate:
                UpdateSuperGachaActivity(content);
                break;
            case GameNoticeCode.ActivityRecharge:
                UpdateActivityRechargeAward(content);
                break;
            case GameNoticeCode.ActivityTask:
                UpdateActivityTaskAward(content);
                break;
            case GameNoticeCode.PetUpdate:
                UpdatePetInfo(content);
                break;
            case GameNoticeCode.ActivityDiamondCost:
                UpdateActivityDiamondCostAward(content);
                break;
            case GameNoticeCode.CoiledRecharge:
                UpdateCoiledRecharge(content);
                break;
        }
    }

    private async Task ReadUser()
    {
        if (_connection is not { Client: { } client, Session: { } session })
            return;

        User = (await client.ReadAccountAsync(session)).User;
        UserUpdate?.Invoke(User);
    }
}
