namespace Gloamfield.Client.Platform;

/// <summary>
/// The services of the machine and of its store. Every operation returns at once; answers come later, through
/// <see cref="SDKReceive"/>. Only <see cref="ChannelLogic"/> calls a bridge. What a bridge does not have, it leaves undone.
/// </summary>
public abstract class ISDK
{
    public virtual void Init() { }

    /// <summary>Starts the limit on playing time, where the law asks for one.</summary>
    public virtual void AntiAddiction() { }

    /// <param name="type">What the film is watched for.</param>
    public abstract void PlayVideo(string type);

    /// <summary>An event for a store that has a channel of its own.</summary>
    public abstract void Event(string eventID, string json);

    /// <summary>An event of the second channel.</summary>
    public abstract void GoogleEvent(string eventID, string json);

    /// <summary>Shows the game's page in the store.</summary>
    public virtual void JumpStore() { }

    /// <summary>Hands a web or mail address to the program that the player has for it.</summary>
    public virtual void OpenURL(string address) { }

    public virtual void Login(string channel) { }

    public virtual void SignOut() { }

    public virtual void RequestReview() { }

    /// <param name="ids">Product ids, joined with commas.</param>
    public virtual void QueryGoogleProduct(string ids) { }

    /// <summary>A milestone.</summary>
    public virtual void SecondaryMaidian(string eventID, string json) { }

    /// <summary>Makes the link with which this player invites others.</summary>
    public virtual void DynamicLinksSet(string userId) { }

    public virtual void SetUserid(string userId) { }

    /// <param name="setType">One of <see cref="AnalyticsSetType"/>.</param>
    public virtual void SetAnalyticsUserProperties(string setType, string json) { }

    public virtual void SetAnalyticsSuperProperties(string json) { }

    public virtual void SetAnalyticsStaticSuperProperties(string json) { }

    /// <summary>An event of the primary channel.</summary>
    public virtual void SendAnalyticsEvent(string eventID, string json) { }

    public virtual void SetOfferwallUserid(string userId) { }

    public virtual void ShowOfferwall() { }

    /// <summary>Asks for the machine's advertising id.</summary>
    public virtual void GetGaid() { }

    public virtual void GetVPNState() { }
}
