using Gloamfield.Engine;

namespace Gloamfield.Reserve.Helpers;

/// <summary>Reads cells of numbers with commas between them. Unlike the usual kinds of cell, these refuse what they can't read.</summary>
public static class DataTableExtension
{
    public static Vector2 ParseVector2(string value) => new(Numbers(value));

    public static Vector3 ParseVector3(string value) => new(Numbers(value));

    public static Vector4 ParseVector4(string value) => new(Numbers(value));

    public static Quaternion ParseQuaternion(string value) => ParseVector4(value).AsQuaternion();

    /// <summary>Left, bottom, width, height.</summary>
    public static Area ParseRect(string value) => ParseVector4(value) is var r ? new Area(r.X, r.Y, r.X + r.Z, r.Y + r.W) : default;

    /// <summary>Red, green, blue and alpha from 0 to 255.</summary>
    public static Color ParseColor32(string value) => ColorOf(Array.ConvertAll(value.Split(','), byte.Parse));

    /// <summary>The same from 0 to 1.</summary>
    public static Color ParseColor(string value) =>
        ColorOf(Array.ConvertAll(Numbers(value), share => byte.CreateSaturating(share * 255 + 0.5f)));

    private static Color ColorOf(byte[] parts) => new(parts[0], parts[1], parts[2], parts[3]);

    private static float[] Numbers(string value) => Array.ConvertAll(value.Split(','), float.Parse);
}
