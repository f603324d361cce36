namespace Gloamfield.Sounds;

/// <summary>A sound to be made.</summary>
/// <param name="Name">Its file below the sound folder, without ending.</param>
/// <param name="Text">Everything it is made from.</param>
/// <param name="Loudness">What it will measure, see <see cref="Sounds.Loudness"/>.</param>
/// <param name="LoopSeconds">0 for a sound that ends.</param>
/// <param name="Quality">Of its packing, from 0 to 1.</param>
public sealed record Work(string Name, string Text, float Loudness, float LoopSeconds, float Quality, Func<Stereo> Render);
