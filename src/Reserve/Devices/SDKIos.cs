namespace Gloamfield.Reserve.Devices;

/// <summary>The bridge on iOS reaches no service. Whoever waits for an answer gets a no.</summary>
public sealed class SDKIos(SDKReceive receiver) : ISDK
{
    public override void PlayVideo(string type) => receiver.PlayVideoFail();

    public override void Login(string channel) => receiver.OnIOSLoginFail();

    public override void QueryGoogleProduct(string ids) => receiver.QueryIOSProductFailCallBack("no store");

    public override void GetVPNState() => receiver.VPNState("false");

    public override void Event(string eventID, string json) { }

    public override void GoogleEvent(string eventID, string json) { }
}
