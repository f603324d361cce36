/*
 * Fills a stage with a busy scene that needs no further input. Build places the camera, the
 * monsters, the hero, the buttons and one or more of each kind of effect, and the small components
 * below move them at every update. The hero's Walking is the piece that others look up on the
 * stage: the buttons set its speed and the rising numbers appear beside it, so the scene must hold
 * one.
 */
using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Skeletons;
using Gloamfield.Engine.Text;
using Gloamfield.Engine.Ui;
using Row = Gloamfield.Engine.Ui.Row;

namespace Gloamfield.Engine.Tests.Graphics;

/// <summary>
/// A hero walks among monsters that hop by the hundred, with all that may be drawn among them and a few buttons in front.
/// </summary>
internal static class CrowdScene
{
    /// <summary>
    /// Build names these layers by plain strings and does not hand them to the stage, so whoever
    /// makes the stage must do that.
    /// </summary>
    public static readonly SortingLayers Layers = new("Ground", "Areas", "Shadows", "Actors", "Effects") { ByFoot = ["Actors"] };

    private static readonly string[] Monsters = ["garlic", "mushroom", "onion", "tomato", "bat", "carrot", "eggplant", "frog"];

    public static void Build(Stage stage, int monsters)
    {
        var camera = new SceneObject(stage, "Camera").Add<Camera>();
        camera.Background = Color.Parse("#A6C667");
        // The fixed seed gives the same crowd every time, so that two pictures or measurements can
        // be compared.
        var chance = new Random(5);
        for (var i = 0; i < monsters; i++)
        {
            var monster = new SceneObject(stage, "Monster");
            // Spreads them up to 3.9 units to the sides and 7 up and down, around the origin.
            monster.Transform.LocalPosition = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * new Vector2(7.8f, 14);
            // Shadow and body share one object but lie on different layers, so they move together
            // and are sorted apart.
            var shadow = Add<Sprite>(monster, "Shadows");
            shadow.Picture = stage.Pictures.Find("effects/shadow");
            shadow.Size = new Vector2(0.66f, 0.29f);

            var body = Add<Hop>(monster, "Actors");
            body.Picture = stage.Pictures.Find($"monsters/{Monsters[i % Monsters.Length]}");
            body.FlipX = chance.Next(2) == 0;
            // Of every 40 monsters one flashes, one is grey and one is partly dissolved. A hundred
            // of them give three of each, at 0, 40 and 80 and the two places after; fewer than
            // three leave some effect out.
            body.Flash = i % 40 == 0 ? 1 : 0;
            body.Grey = i % 40 == 1 ? 1 : 0;
            body.Dissolve = i % 40 == 2 ? 0.4f : 0;
        }

        AddHero(stage);
        AddButtons(stage);

        AddWarning(stage, ShapeKind.Circle, new Vector2(2, -3), 0, new Vector2(2, 1.2f));
        AddWarning(stage, ShapeKind.Sector, new Vector2(-2, -3), 60, new Vector2(3, 3));
        var strip = AddWarning(stage, ShapeKind.Rectangle, new Vector2(-3, 1), 20, new Vector2(4, 0.8f));
        // Puts the middle of the left edge at (-3, 1), so that the strip reaches out from there.
        strip.Pivot = new Vector2(0, 0.5f);

        var puff = Add<Particles>(Place(stage, new Vector2(0, 4)), "Effects");
        puff.Pictures = [stage.Pictures.Find("effects/puff")];
        (puff.Burst, puff.Rate, puff.Loop, puff.Life) = (5, 20, true, new Between(0.4f, 0.8f));
        (puff.Speed, puff.Size, puff.SizeOverLife) = (new Between(0.6f, 1.4f), 0.5f, [0.4f, 1, 1.2f]);
        // The colours differ only in the last one's alpha of 00, so a puff changes by fading
        // alone.
        puff.Colors = [Color.Parse("#f3eaff"), Color.Parse("#f3eaff"), Color.Parse("#f3eaff00")];

        var ball = Place(stage, new Vector2(0, 0));
        // Trail, seed and glow hang on this one object, so turning it moves all three.
        ball.Add<Circling>();
        var trail = Add<Trail>(ball, "Effects");
        trail.StartColor = Color.Parse("#fff6c8c0");
        Add<Sprite>(ball, "Effects").Picture = stage.Pictures.Find("effects/seed");
        var glow = Add<Sprite>(ball, "Effects");
        (glow.Picture, glow.Glow, glow.Tint) = (stage.Pictures.Find("effects/glow"), 1, Color.Parse("#ffc050"));

        var link = Add<Line>(Place(stage, Vector2.Zero), "Effects");
        (link.Start, link.End, link.Width) = (new Vector2(-3, 5), new Vector2(3, 6), 0.1f);
        var chain = Add<Line>(Place(stage, Vector2.Zero), "Effects");
        (chain.Start, chain.End, chain.Width) = (new Vector2(-3, 6), new Vector2(2, 4.5f), 0.25f);
        // The link above has no picture, so both ways to draw a line are in the scene.
        chain.Picture = stage.Pictures.Find("effects/link");
    }

    private static void AddHero(Stage stage)
    {
        var hero = new SceneObject(stage, "Hero").Add<Walking>();
        // Walking turns this body at each update, so it must be set before the stage first runs.
        hero.Body = new Skeleton { Data = stage.Content.Data<SkeletonData>("Skeletons/Pip"), SortingLayer = "Actors" };
        hero.Object.Add(hero.Body);
        hero.Body.Play("jgz_yidong");
        hero.Body.PlayOver("jgz_yidong_gongji", loops: true);
        for (var i = 0; i < 12; i++)
        {
            var number = Add<WorldText>(Place(stage, Vector2.Zero), "Effects");
            (number.Style, number.Size) = (stage.Texts.Style(i % 4 == 0 ? "Critical" : "Hit"), i % 4 == 0 ? 0.48f : 0.3f);
            // The delays are twelfths of a second, so the twelve numbers are renewed one after
            // another and not all at once. Numbers 0, 4 and 8 are the critical ones.
            number.Object.Add(new Rising { Delay = i / 12f });
        }
    }

    private static void AddButtons(Stage stage)
    {
        var canvas = new SceneObject(stage, "Canvas", transform: new UiRect());
        canvas.Add<Canvas>();
        var layout = new Row { Anchor = Spot.Bottom, Offset = new Vector2(0, 24), Gap = new Vector2(18) };
        var row = new SceneObject(stage, "Buttons", canvas, layout);
        foreach (var (text, speed) in new[] { ("Stand", 0f), ("Walk", 1f), ("Run", 2f) })
        {
            var button = new SceneObject(stage, text, row, new UiRect { Size = new Vector2(200, 83) });
            // The primary look marks the speed that Walking starts with. It does not follow the
            // clicks.
            button.Add<Image>().Picture = stage.Pictures.Find(speed == 1 ? "ui/button-primary" : "ui/button-secondary");
            // Each button keeps the speed of its own round of the loop, while the hero is looked
            // up only at the click.
            button.Add<Button>().Clicked += () => stage.Find<Walking>()!.Speed = speed;
            var inside = new UiRect { Stretch = Stretch.All, Margin = new Edges(18, 8, 18, 16) };
            var label = new SceneObject(stage, "Text", button, inside).Add<Label>();
            (label.Style, label.Text) = (stage.Texts.Style("Button"), text);
        }
    }

    private static SceneObject Place(Stage stage, Vector2 place)
    {
        var thing = new SceneObject(stage, "Effect");
        thing.Transform.LocalPosition = place;
        return thing;
    }

    /// <summary>
    /// The size becomes the object's scale, and the shape is returned for callers that need to
    /// change more, as the strip does.
    /// </summary>
    private static Shape AddWarning(Stage stage, ShapeKind kind, Vector2 place, float turn, Vector2 size)
    {
        var warning = Add<Shape>(Place(stage, place), "Areas");
        (warning.Transform.LocalRotation, warning.Transform.LocalScale) = (turn, size);
        (warning.Kind, warning.Growth) = (kind, 0.6f);
        (warning.Edge, warning.Fill, warning.GrowthColor) = (Color.Parse("#ff4a5e"), Color.Parse("#ff4a5e4d"), Color.Parse("#ff4a5e80"));
        return warning;
    }

    private static T Add<T>(SceneObject thing, string layer) where T : Drawable, new()
    {
        var drawable = thing.Add<T>();
        drawable.SortingLayer = layer;
        return drawable;
    }

    private sealed class Circling : Component
    {
        /// <summary>
        /// In degrees and never wrapped. At 500 a second a round takes 0.72 seconds.
        /// </summary>
        private float _angle;

        protected internal override void OnUpdated(float seconds)
        {
            _angle += seconds * 500;
            Transform.LocalPosition = Transform.Direction(_angle) * 1.5f;
        }
    }

    /// <summary>Goes round in a wide circle.</summary>
    internal sealed class Walking : Component
    {
        private float _angle;

        public Skeleton Body { get; set; } = null!;

        /// <summary>
        /// A factor on 45 degrees a second: 1 makes a round in 8 seconds, 2 in 4, and 0 stands
        /// still.
        /// </summary>
        public float Speed { get; set; } = 1;

        protected internal override void OnUpdated(float seconds)
        {
            _angle += seconds * 45 * Speed;
            Transform.LocalPosition = Transform.Direction(_angle) * 2.4f;
            // The sine is positive from 0 to 180 degrees, so he is mirrored for one half of each
            // round.
            Body.FlipX = MathF.Sin(_angle * (MathF.PI / 180)) > 0;
        }
    }

    /// <summary>A number that rises beside the hero, another one each second.</summary>
    private sealed class Rising : Component
    {
        private float _age;

        public float Delay { get; init; }

        protected internal override void OnUpdated(float seconds)
        {
            _age += seconds;
            var turn = (_age + Delay) % 1;
            // True in the update in which the fraction has just wrapped. With a delay of 0.5 and
            // steps of 0.016, turn goes from 0.996 to 0.012, which is below the step, and a new
            // number starts. A step of 0 never starts one.
            if (turn < seconds)
            {
                // Values from 20 to 399 need three characters at most, so they always fit, and the
                // stack buffer saves a string for each number.
                Span<char> digits = stackalloc char[8];
                Stage.Random.Next(20, 400).TryFormat(digits, out var length);
                Get<WorldText>()!.Layout.SetText(digits[..length]);
                var aside = new Vector2(Stage.Random.NextSingle() * 3 - 1.5f, 0.5f);
                Transform.LocalPosition = Stage.Find<Walking>()!.Transform.LocalPosition + aside;
            }

            // Half a unit a second, so a number climbs about that far before it is placed anew.
            Transform.LocalPosition += new Vector2(0, seconds * 0.5f);
        }
    }
}
