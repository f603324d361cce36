namespace Gloamfield.Client;

/// <summary>The one way to listen to something that lives longer than the listener.</summary>
public static class Listening
{
    /// <summary>Joins an event now, and leaves it when the listener's screen closes or its object is destroyed.</summary>
    public static void Listen(this Component listener, Action join, Action leave)
    {
        var screen = listener.Object.GetAbove<LogicUIBase>();
        join();
        listener.Object.Destroyed += End;
        screen?.Closed += End;

        void End()
        {
            listener.Object.Destroyed -= End;
            screen?.Closed -= End;
            leave();
        }
    }
}
