namespace Gloamfield.Engine.Sound;

/// <summary>Where the game is heard: the machine's loudspeakers, or whoever measures the mix.</summary>
internal interface ISoundCard : IDisposable
{
    /// <summary>Makes a sound ready to be started; none if it can't be read.</summary>
    ISpeaker? Prepare(SoundFile file, bool loops, float pitch);
}
