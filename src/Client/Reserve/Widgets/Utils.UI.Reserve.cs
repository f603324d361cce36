/*
 * Opens and shows screens, keeps a panel on the canvas, and makes texts that float in the world.
 * The screen helpers work by name through the other UI helpers of this class, while the panel and
 * the text are handled directly.
 */
using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Reserve.Widgets;
using Gloamfield.Engine;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Text;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UI
    {
        /// <summary>Opens a screen in the place of all that are seen.</summary>
        public static void ChangeUI(string name, object? userData = null, string groupName = Definition.UI.GroupName.Normal)
        {
            // This comes first, or it could delete the new screen as well.
            ClientEntry.UIDisplay.DeleteAll();
            OpenUI(name, userData, groupName);
        }

        /// <summary>
        /// Does nothing when no such screen is found.
        /// </summary>
        public static void ShowUI(string name) => FindUI(name)?.SetVisible(true);

        /// <summary>Moves a panel just so far that all of it is on a canvas of that size.</summary>
        public static void ScreenAdapt(UiRect panel, Vector2 canvasSize)
        {
            // The canvas is centred on the origin: a width of 1920 runs from -960 to 960.
            var (area, canvas) = (panel.WorldArea, Area.Around(Vector2.Zero, canvasSize));
            // A panel larger than the canvas cannot fit, so it stays where it is. Otherwise at
            // most one of the two shifts on each axis is not zero: a left edge at -1000 against
            // -960 moves it 40 to the right.
            if (area.Width > canvas.Width || area.Height > canvas.Height)
                Debugger.LogWarning("界面的Width或者Height尺寸大于屏幕！暂不支持适配！");
            else
                panel.Position += Vector2.Max(Vector2.Zero, canvas.Min - area.Min) + Vector2.Min(Vector2.Zero, canvas.Max - area.Max);
        }
    }

    public static class TextMeshHelp
    {
        public const short sortingOrderDefault = 5000;

        /// <summary>A text that floats in the world.</summary>
        public static WorldText CreateWorldText(
            string text, Transform parent, Vector2 localPosition, float fontSize, Color? color = null,
            short sortingOrder = sortingOrderDefault)
        {
            // It is made below its parent, so the local position counts from there.
            var made = new SceneObject(parent.Object.Stage, "World_Text", parent.Object).Add<WorldText>();
            (made.Transform.LocalPosition, made.SortingLayer, made.Order) = (localPosition, "Front", sortingOrder);
            (made.Text, made.Size, made.Color) = (text, fontSize, color ?? Color.White);
            return made;
        }
    }
}
