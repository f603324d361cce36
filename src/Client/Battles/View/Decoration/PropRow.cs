using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Props in a line, beginning at this object: straight and alike for a fence, mixed and out of line for a hedge.</summary>
public sealed class PropRow : Component
{
    private const float LeastSize = 0.75f;
    private const float MostSize = 1.25f;

    public Template piece = null!;

    /// <summary>From one to the next.</summary>
    public Vector2 step = Vector2.UnitX;

    public int count;

    /// <summary>Units by which a piece may leave its place. Those that may also differ in size.</summary>
    public float stray;

    /// <summary>Each piece shows one of them.</summary>
    public List<Picture> Pictures { get; set; } = [];

    protected override void OnWoken()
    {
        // Its own chance: a place looks alike at every visit, and takes nothing from the battle's luck.
        var chance = new Random((int)(31 * Transform.Position.X + 977 * Transform.Position.Y));
        for (var i = 0; i < count; i++)
        {
            var prop = piece.Create<Sprite>(Object);
            prop.Picture = Pictures[chance.Next(Pictures.Count)];
            prop.Transform.LocalPosition = step * i + stray * (2 * new Vector2(chance.NextSingle(), chance.NextSingle()) - Vector2.One);
            if (stray > 0)
                prop.Transform.LocalScale = new(float.Lerp(LeastSize, MostSize, chance.NextSingle()));
        }
    }
}
