namespace Gloamfield.Bench;

/// <summary>The middle of several figures: what else the machine does now and then hardly moves it.</summary>
public static class Median
{
    public static double Of(double[] figures) => figures.Order().ElementAt(figures.Length / 2);
}
