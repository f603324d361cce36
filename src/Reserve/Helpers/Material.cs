using Gloamfield.Engine.Graphics;

namespace Gloamfield.Reserve.Helpers;

public static class Material
{
    /// <summary>Gives a picture the tint and the effects of another.</summary>
    public static void CopyPropertiesFromAnyMaterial(Sprite dest, Sprite src) =>
        (dest.Tint, dest.Flash, dest.Grey, dest.Dissolve, dest.Glow) = (src.Tint, src.Flash, src.Grey, src.Dissolve, src.Glow);
}
