using System.Numerics;
using Gloamfield.Client.Battles.View.Decoration;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Reserve.Helpers;

public static class Material
{
    /// <summary>Gives a picture the tint and the effects of another.</summary>
    public static void CopyPropertiesFromAnyMaterial(Sprite dest, Sprite src) =>
        (dest.Tint, dest.Flash, dest.Grey, dest.Dissolve, dest.Glow) = (src.Tint, src.Flash, src.Grey, src.Dissolve, src.Glow);
}
