/*
 * Checks camera direction, weapon lookup, flipping, range search and view culling inside a running
 * test battle. xUnit builds a new instance for each test, so each has its own battle and its own
 * bare object on that battle's stage, and Dispose ends the battle afterwards. The tests set
 * something up, let battle time pass with Run, and then compare the state.
 */
using System.Numerics;
using Gloamfield.Client.Battle;
using Gloamfield.Client.Reserve.Field;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Tests.Battle;

/// <summary>Parts for templates that none of the game uses.</summary>
public sealed class ReserveTests : IDisposable
{
    private readonly TestBattle _test = new(TestBattle.EmptyField);
    private readonly SceneObject _thing;

    public ReserveTests() => _thing = new SceneObject(_test.Stage, "Thing");

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_battle_can_be_left_for_nothing()
    {
        _test.Battle.ChangeNullScene();

        // The change of procedure is waited for, not expected at once.
        _test.RunUntil(static () => Client.Framework.ClientEntry.Procedure.CurrentProcedure is ProcedureNull, atMost: 10);
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void A_directed_camera_does_not_shake_and_finds_its_usual_size_again()
    {
        var (camera, hasArrived) = (Client.Framework.LogicSceneBase.LogicCamera!, false);
        camera.CameraShake(range: 1, seconds: 9);
        camera.SetOrthographicSize(3);
        camera.CameraMovetoPos(new Vector2(4, 0), () => hasArrived = true, seconds: 1);
        camera.CameraShake(range: 1, seconds: 9);
        // Just past the one-second move, but far short of the nine-second shakes. IsShaking can
        // therefore be false only if directing the camera ended the first shake and refused the
        // second.
        _test.Run(seconds: 1.1f);
        Assert.Equal((true, 4, 3, false), (hasArrived, camera.curTweenPos.X, camera.mainCamera.HalfHeight, camera.mainCamera.IsShaking));

        camera.CameraResumeMove();
        camera.CameraShake(range: 1, seconds: 9);
        // Size 0 asks for the usual size, as the comparison with normalSize below shows.
        camera.SetOrthographicSize(0);
        _test.Run(seconds: 1);
        Assert.Equal((camera.normalSize, true), (camera.mainCamera.HalfHeight, camera.mainCamera.IsShaking));
    }

    [Fact]
    public void A_weapon_is_found_in_its_evolved_form()
    {
        var weapons = _test.Hero.weaponControl;
        var bat = weapons.equWeapons[0];
        // Tuple items are evaluated from left to right, so GetWeapon has set normal before it is
        // read.
        Assert.Equal((bat, true), (weapons.GetWeapon(bat.ID, out var normal), normal));

        var evolved = weapons.EquipWeapon(bat.TableData.CompositeResults[0]);
        // With the bat gone, its id can only lead to the evolved weapon, and normal turns false.
        bat.UnEquip();

        Assert.Equal((evolved, false), (weapons.GetWeapon(bat.ID, out normal), normal));
        // An id that finds no weapon gives null, yet normal is true, so callers must check the
        // result first.
        Assert.Equal((null, true), (weapons.GetWeapon(8, out normal), normal));
    }

    [Fact]
    public void A_figure_looks_where_it_goes_and_its_bar_stays_readable()
    {
        var bar = new SceneObject(_test.Stage, "Bar", _thing).Transform;
        _thing.Add(new AutoFlip { FlipFrequency = Vector2.Zero, NotFlipList = [bar] });
        _test.Run(seconds: 0.1f);

        // The step of 0.01 is too small to turn the figure, so it keeps facing -1. The bar is its
        // child: its own -1 times the parent's -1 gives 1, which leaves it unmirrored on screen.
        foreach (var (way, side) in new[] { (-1, -1), (0.01f, -1), (1, 1) })
        {
            _thing.Transform.Position += new Vector2(way, 0);
            _test.Run(seconds: 0.5f);
            Assert.Equal((side, side), (_thing.Transform.LocalScale.X, bar.LocalScale.X));
        }
    }

    [Fact]
    public void A_search_lists_who_is_within_it_by_tag()
    {
        _thing.Layer = Const.Layer.WeaponLayer;
        _thing.Add(new CircleCollider { Radius = 4, IsTrigger = true });
        // The monster lands in ThirdPartyList by its enemy tag, while TargetList, which looks for
        // items, stays empty. At x = 3 it is within the radius of 4, at x = 8 outside.
        var search = new SearchRangeItem { tagName = Const.ItemTag, ThirdPartyName = Const.EnemyTag };
        _thing.Add(search);
        var monster = _test.AddEnemy(101, new Vector2(3, 0));

        _test.Run(seconds: 0.1f);
        Assert.Equal((0, monster.Object), (search.TargetList.Count, Assert.Single(search.ThirdPartyList)));
        monster.SetPosition(new Vector2(8, 0));
        _test.Run(seconds: 0.1f);
        Assert.Empty(search.ThirdPartyList);
    }

    [Fact]
    public void What_is_far_away_sleeps_and_can_be_put_back_into_view()
    {
        var picture = new SceneObject(_test.Stage, "Picture", _thing);
        var culling = _thing.Add<ViewActorCtrl>();
        _thing.Transform.Position = new Vector2(-30, 0);
        _test.Run(seconds: 0.1f);

        // The first call only puts the child picture to sleep; CheckView still finds the thing off
        // to the left. The second, made while it is still out there, brings it back into view and
        // wakes the picture.
        culling.UpdateView();
        Assert.False(picture.Active);
        Assert.Equal(BlockView.Left, _test.Battle.CheckView(_thing.Transform));
        culling.UpdateView();
        Assert.True(picture.Active && _test.Battle.PointInView(_thing.Transform.Position));
    }
}
