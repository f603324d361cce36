namespace Gloamfield.Client.Framework;

/// <summary>What can ask for a call every step and one every second. The two questions are asked once, at the beginning.</summary>
public interface IUpdate
{
    bool IsEnableUpdate1S();

    bool IsEnableUpdateEveryFrame();

    void OnUpdate1S(float elapseSeconds);

    void OnUpdateEveryFrame(float elapseSeconds);
}
