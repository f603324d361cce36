namespace Gloamfield.Sounds;

/// <param name="Start">In beats from the beginning of the music.</param>
/// <param name="Length">In beats.</param>
/// <param name="Gain">1 is the usual loudness.</param>
public sealed record Note(float Start, float Length, int Semitone, float Gain);
