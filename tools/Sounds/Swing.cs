namespace Gloamfield.Sounds;

/// <summary>A regular wavering: "5:0.3" is five times a second by 0.3, "5:0.3:0.2" sets in over the first 0.2 seconds.</summary>
public readonly record struct Swing(float Rate, float Depth, float Onset)
{
    public static Swing Read(string? text) => text?.Split(':').Select(Curve.Number).ToArray() switch
    {
        null => default,
        [var rate, var depth] => new Swing(rate, depth, 0),
        [var rate, var depth, var onset] => new Swing(rate, depth, onset),
        _ => throw new FormatException($"\"{text}\" should look like 5:0.3"),
    };

    public float At(float time) =>
        Depth == 0 ? 0 : Depth * MathF.Min(1, time / MathF.Max(Onset, 0.001f)) * MathF.Sin(2 * MathF.PI * Rate * time);
}
