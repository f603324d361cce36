namespace Gloamfield.Pictures;

/// <summary>Finds places for rectangles on a square page: each goes as high up as the ones before it allow.</summary>
public sealed class Skyline(int side)
{
    private readonly int[] _filledTo = new int[side];

    /// <summary>How far down the page is in use.</summary>
    public int FilledTo => _filledTo.Max();

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, int.MaxValue);
        for (var left = 0; left + width <= side; left++)
        {
            var top = 0;
            for (var column = left; column < left + width; column++)
            {
                if (_filledTo[column] <= top)
                    continue;
                top = _filledTo[column];
            }

            if (top < y)
                (x, y) = (left, top);
        }

        if (y == int.MaxValue || y + height > side)
            return false;
        Array.Fill(_filledTo, y + height, x, width);
        return true;
    }
}
