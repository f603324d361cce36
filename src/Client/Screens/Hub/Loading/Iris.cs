using Gloamfield.Client.Battles;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>A cover with a hole that closes around the hero on his way and opens around him where he has arrived.</summary>
public sealed class Iris : Component
{
    public const float Seconds = 0.3f;

    private const float Open = 800; // canvas units: beyond the farthest corner
    private const float EnterPause = 0.7f; // seconds in which a late Enter still means what was there before the way

    public DarkMask cover = null!;

    private static Vector2 Hero
    {
        get
        {
            if (Battle.IsValid() && Battle.Instance.controlHero is { } hero && LogicSceneBase.LogicCamera is { } camera)
                return camera.mainCamera.ToCanvas(hero.Middle);
            if (UIMain.Current is { curPage: UIMain.PageType.Battle } main)
                return main.BattlePage.levelIsland.hero.Rect.WorldArea.Center;
            return Utils.UI.FindUI(Const.Path.PrefabUI.UIMenu) is UIMenu title ? title.pip.Rect.WorldArea.Center : Vector2.Zero;
        }
    }

    public void CloseAround(Vector2 place, float delay)
    {
        cover.Hole = place;
        Turn(Open, 0).Delay(delay);
    }

    public void OpenAroundHero()
    {
        Stage.Ui.Focus.HoldEnter(Seconds + EnterPause);
        cover.Hole = Hero;
        Turn(0, Open).OnDone(Object, static iris => iris.Active = false);
    }

    private Tween Turn(float from, float to)
    {
        Object.Active = true;
        cover.Radius = from;
        Stage.Tweens.Kill(this);
        return Stage.Tweens.Value(cover, from, to, Seconds, static (cover, radius) => cover.Radius = radius).InRealTime().OwnedBy(this);
    }
}
