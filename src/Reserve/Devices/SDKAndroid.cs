using System.Text.Json.Nodes;

namespace Gloamfield.Reserve.Devices;

/// <summary>The bridge to an Android host, which has a method for each service. Without a host nothing is done.</summary>
public sealed class SDKAndroid(IAndroidActivity? host) : ISDK
{
    public override void AntiAddiction() => host?.Call("InitPlayTimeLimit", StandaloneGame.UserIdentifier);

    public override void PlayVideo(string type) =>
        host?.Call("LoadRewardVideo", StandaloneGame.Instance!.platfrom == StandaloneGame.PlatformType.Google ? [type] : []);

    /// <summary>The store's own channel wants the name and the values marked with a number sign.</summary>
    public override void Event(string eventID, string json)
    {
        var marked = JsonNode.Parse(json)!.AsObject();
        marked.Remove("test"); // it only stood in for an empty object
        marked["#"] = "0";
        host?.Call("OtherStoreMaidian", "#" + eventID, marked.ToJsonString(AnalyticsEvent.Json));
        host?.Call("ExtraMaidian", eventID, json);
    }

    public override void GoogleEvent(string eventID, string json) => host?.Call("OverseasMaidian", eventID, json);

    public override void JumpStore() => host?.Call("JumpGooglePlay", host.PackageName);

    // The rest has the same name on both sides

    public override void Login(string channel) => host?.Call(nameof(Login), channel);

    public override void SignOut() => host?.Call(nameof(SignOut));

    public override void RequestReview() => host?.Call(nameof(RequestReview));

    public override void QueryGoogleProduct(string ids) => host?.Call(nameof(QueryGoogleProduct), ids);

    public override void SecondaryMaidian(string eventID, string json) => host?.Call(nameof(SecondaryMaidian), eventID, json);

    public override void DynamicLinksSet(string userId) => host?.Call(nameof(DynamicLinksSet), userId);

    public override void SetUserid(string userId) => host?.Call(nameof(SetUserid), userId);

    public override void SetAnalyticsUserProperties(string setType, string json) =>
        host?.Call(nameof(SetAnalyticsUserProperties), setType, json);

    public override void SetAnalyticsSuperProperties(string json) => host?.Call(nameof(SetAnalyticsSuperProperties), json);

    public override void SetAnalyticsStaticSuperProperties(string json) => host?.Call(nameof(SetAnalyticsStaticSuperProperties), json);

    public override void SendAnalyticsEvent(string eventID, string json) => host?.Call(nameof(SendAnalyticsEvent), eventID, json);

    public override void SetOfferwallUserid(string userId) => host?.Call(nameof(SetOfferwallUserid), userId);

    public override void ShowOfferwall() => host?.Call(nameof(ShowOfferwall));

    public override void GetGaid() => host?.Call(nameof(GetGaid));

    public override void GetVPNState() => host?.Call(nameof(GetVPNState));
}
