using System.Numerics;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Skeletons;

/// <summary>What a part shows: a picture with its shape in ink, or something held at its grip.</summary>
internal sealed record Look(Picture? Picture, Picture? Ink, Matrix3x2? Held)
{
    /// <summary>Where one of the two pictures lies, seen from the part's joint.</summary>
    public Matrix3x2 PlaceOf(Picture picture, Bone bone)
    {
        if (Held is { } held)
            return held;

        // The ink is larger than its part all around, so both are placed by their centres.
        var size = (Picture ?? picture).Size;
        var center = bone.PictureCorner + new Vector2(size.X, -size.Y) / 2;
        return Matrix3x2.CreateTranslation(center + (picture.Pivot - new Vector2(0.5f)) * picture.Size);
    }
}

/// <summary>Finds what a skeleton shows under a name, in the clothes that it wears.</summary>
internal sealed class Wardrobe(Rig rig, PictureIndex pictures)
{
    private readonly Dictionary<string, Look> _looks = [];
    private Skin _skin = rig.Outfit;

    /// <summary>Changes clothes: its own ones where it has no such skin.</summary>
    public void Wear(string? skin)
    {
        _skin = rig.FindSkin(skin ?? "") ?? rig.Outfit;
        _looks.Clear();
    }

    public Look Find(string name) => _looks.TryGetValue(name, out var known) ? known : _looks[name] = Make(name);

    private Look Make(string name)
    {
        if (name == Rig.Nothing)
            return new Look(null, null, null);
        if (rig.FindAttachment(name) is { } attachment)
        {
            var picture = pictures.Find(attachment.Picture);
            return new Look(picture, null, Hold(attachment, picture));
        }

        var own = $"{rig.Outfit.Pictures}/{name}"; // reported if even this one is missing
        return new Look(FindIn(_skin.Pictures, name) ?? pictures.Find(own), FindIn(_skin.Ink, name) ?? FindIn(rig.Outfit.Ink, name), null);
    }

    private Picture? FindIn(string folder, string name) =>
        folder != "" && $"{folder}/{name}" is var path && pictures.Has(path) ? pictures.Find(path) : null;

    private static Matrix3x2 Hold(Attachment attachment, Picture picture)
    {
        var grip = new Vector2(attachment.Grip.X, 1 - attachment.Grip.Y);
        return Matrix3x2.CreateTranslation((picture.Pivot - grip) * picture.Size)
            * Matrix3x2.CreateScale(attachment.Scale)
            * Matrix3x2.CreateRotation(attachment.Turn * (-MathF.PI / 180));
    }
}
