using System.Text.Json.Nodes;

namespace Gloamfield.Client.Platform;

// What those who study the game are told. Values travel as texts, unless an event has a record.
public static partial class ChannelLogic
{
    /// <summary>What a chest was paid with.</summary>
    public enum OpenBoxType { Item, Gold, Gem, Ads }

    private static StandaloneGame Build => StandaloneGame.Instance!;

    /// <summary>The primary channel, with a name of <see cref="AnalyticsEvent"/>.</summary>
    public static void SendAnalyticsEvent(string name, params ReadOnlySpan<(string Key, string Value)> values) =>
        sdk?.SendAnalyticsEvent(name, Logged(Build.AnalyticsLog, "primary analytics", name, GetJsonData(values)));

    public static void SendAnalyticsEvent(string name, AnalyticsEvent.BaseAnalyticsEventData record) =>
        sdk?.SendAnalyticsEvent(name, Logged(Build.AnalyticsLog, "primary analytics json", name, record.GetJson()));

    /// <summary>The second channel, with a name of <see cref="SDKDefine.GoogleRecordPoint"/>. An offered film is told to both.</summary>
    public static void GoogleEvent(string name, params ReadOnlySpan<(string Key, string Value)> values)
    {
        if (name == SDKDefine.GoogleRecordPoint.adReward_show)
            SendAnalyticsEvent(name, ("ad_name", values.IsEmpty ? "" : values[0].Value));
        sdk?.GoogleEvent(name, Logged(Build.MaidianLog, "", name, GetJsonData(values)));
    }

    /// <summary>A milestone.</summary>
    public static void SecondaryMaidian(string name, params ReadOnlySpan<(string Key, string Value)> values) =>
        sdk?.SecondaryMaidian(name, Logged(Build.SecondaryLog, "SecondaryMaidian", name, GetJsonData(values)));

    /// <summary>For the stores that have a channel of their own.</summary>
    public static void ExtraEvent(string name, params ReadOnlySpan<(string Key, string Value)> values)
    {
        if (IsStoreOfItsOwn)
            sdk?.Event(name, GetJsonData(values));
    }

    /// <summary>A screen has opened.</summary>
    public static void SendAnalyticsPageEvent(AnalyticsPageAtt page)
    {
        SetAnalyticsSuperProperties(AnalyticsSuperProperties.tmp_pageName, page.Name);
        SendAnalyticsEvent(AnalyticsEvent.page_enter, ("page_name", page.Name), ("page_id", page.ID));
    }

    /// <param name="name">One of <see cref="AnalyticsUserProperties"/>.</param>
    /// <param name="setType">One of <see cref="AnalyticsSetType"/>.</param>
    public static void SetAnalyticsUserProperties(string name, string value, string setType) => sdk?.SetAnalyticsUserProperties(
        setType, Logged(Build.AnalyticsLog, "AnalyticsUserProperties", setType, GetJsonData([(name, value)])));

    public static void SetAnalyticsSuperProperties(string name, string value) =>
        sdk?.SetAnalyticsSuperProperties(Logged(Build.AnalyticsLog, "AnalyticsSuperProperties", name, GetJsonData([(name, value)])));

    public static void SetStaticAnalyticsSuperProperties(string name, string value) => sdk?.SetAnalyticsStaticSuperProperties(
        Logged(Build.AnalyticsLog, "SetAnalyticsSuperPropertiesStatic", name, GetJsonData([(name, value)])));

    /// <summary>Says whose events follow.</summary>
    public static void SetUserid(string userId) => sdk?.SetUserid(userId);

    /// <summary>The services take neither an empty value nor an empty object: "0" and a member "test" stand in.</summary>
    public static string GetJsonData(ReadOnlySpan<(string Key, string Value)> values)
    {
        var json = new JsonObject();
        foreach (var (key, value) in values)
        {
            if (key.Length > 0)
                json[key] = value.Length > 0 ? value : "0";
        }

        if (json.Count == 0)
            json["test"] = 1;
        return json.ToJsonString(AnalyticsEvent.Json);
    }

    public static string getOpenBoxType(OpenBoxType type) => type switch
    {
        OpenBoxType.Item => "道具",
        OpenBoxType.Gold => "金币",
        OpenBoxType.Gem => "钻石",
        OpenBoxType.Ads => "广告",
        _ => "",
    };

    private static string Logged(bool isLogged, string channel, string name, string json)
    {
        if (isLogged)
            Utils.Debugger.Log($"{channel}-------------> {name} -> {json}");
        return json;
    }
}
