using Gloamfield.Engine;

namespace Gloamfield.Reserve.Widgets;

public static class ScreenPlaces
{
    extension(Utils.UI)
    {
        /// <summary>Opens a screen in the place of all that are seen.</summary>
        public static void ChangeUI(string name, object? userData = null, string groupName = Definition.UI.GroupName.Normal)
        {
            ClientEntry.UIDisplay.DeleteAll();
            Utils.UI.OpenUI(name, userData, groupName);
        }

        public static void ShowUI(string name) => Utils.UI.FindUI(name)?.SetVisible(true);

        /// <summary>Moves a panel just so far that all of it is on a canvas of that size.</summary>
        public static void ScreenAdapt(UiRect panel, Vector2 canvasSize)
        {
            var (area, canvas) = (panel.WorldArea, Area.Around(Vector2.Zero, canvasSize));
            if (area.Width > canvas.Width || area.Height > canvas.Height)
                Utils.Debugger.LogWarning("界面的Width或者Height尺寸大于屏幕！暂不支持适配！ (the screen is larger than the window)");
            else
                panel.Position += Vector2.Max(Vector2.Zero, canvas.Min - area.Min) + Vector2.Min(Vector2.Zero, canvas.Max - area.Max);
        }
    }
}
