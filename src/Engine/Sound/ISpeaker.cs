namespace Gloamfield.Engine.Sound;

/// <summary>Makes one play of a sound heard.</summary>
internal interface ISpeaker
{
    /// <param name="side">From -1, on the left, to 1.</param>
    void Set(float volume, float side);

    void Start();

    void Stop();
}
