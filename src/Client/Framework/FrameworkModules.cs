namespace Gloamfield.Client.Framework;

/// <summary>Drives the modules that need a turn in every step: first the events of the last step are delivered.</summary>
public sealed class FrameworkModules : Component
{
    protected override void OnUpdated(float seconds)
    {
        DataContainerUpdateEventManager.PostAllEvent();
        ClientEntry.Event.Deliver();
        ClientEntry.Entity.Update(seconds, Stage.Clock.RealDelta);
        ClientEntry.Procedure.Update();
    }
}
