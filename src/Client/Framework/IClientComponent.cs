namespace Gloamfield.Client.Framework;

/// <summary>A service that lives for the whole run and is reached through <see cref="ClientEntry"/>.</summary>
public abstract class IClientComponent : Component
{
    /// <summary>Called once, after every service is registered.</summary>
    public virtual void OnInitComponent() { }

    /// <summary>Called once, after the last data table was loaded.</summary>
    public virtual void OnDataTableLoaded() { }
}
