using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>The waves of a level as seeds on a string: past, present and to come, with the boss at its end.</summary>
public sealed class WaveString : UiPart
{
    private const float CurrentScale = 1.4f;

    public Template seed = null!;
    public SceneObject seeds = null!;
    public Image boss = null!;

    private readonly Copies<Image> _seeds = new();

    public Picture? Past { get; set; }

    public Picture? Current { get; set; }

    public Picture? Future { get; set; }

    /// <param name="wave">The one that is fought, from 0.</param>
    public void Show(DRLevel level, int wave)
    {
        var waves = level.EnemyWaves;
        boss.Object.Active = Utils.Table.Load<DRWaves>(waves[^1])?.BOSSGroup.Count > 0;
        boss.Picture = Stage.Pictures.Find(Figure.SmallBoss(level.Icon));
        Object.Active = waves.Count > 1;
        _seeds.Show(seed, seeds, boss.Object.Active ? waves.SkipLast(1) : waves, (dot, _, index) =>
        {
            var rect = (UiRect)dot.Transform;
            rect.Anchor = new Spot((index + 0.5f) / waves.Count, 0.5f);
            rect.LocalScale = new Vector2(index == wave ? CurrentScale : 1);
            dot.Picture = index < wave ? Past : index == wave ? Current : Future;
        });
    }
}
