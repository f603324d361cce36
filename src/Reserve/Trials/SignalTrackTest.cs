namespace Gloamfield.Reserve.Trials;

/// <summary>Two things for a clip to call, to see in the log when it does.</summary>
public sealed class SignalTrackTest : Component
{
    public void OnReceiveSignal() => Stage.Log.Info("Hello World");

    public void OnReceiveSignalTest1() => Stage.Log.Info("Hello World ------");
}
