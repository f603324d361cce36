/*
 * Exercises battle parts one at a time: leaving a battle, the camera, weapon lookup, effects,
 * damage areas, flipping, searching and culling. The constructor puts an empty object on the stage
 * of a running battle, and tests that need a carrier add their component to it. Most results
 * appear only after time has run, so a test sets up, runs the battle briefly and then reads the
 * state.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons.DissolutionField;
using Gloamfield.Engine.Physics;
using Gloamfield.Reserve.Field;

namespace Gloamfield.Client.Tests.Battles;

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

        _test.RunUntil(static () => Client.Framework.ClientEntry.Procedure.CurrentProcedure is ProcedureNull, atMost: 10);
        // A further second lets errors from things left behind by the battle reach the log before
        // it is checked.
        _test.Run(seconds: 1);

        Assert.True(Client.Framework.ProcedureLoadingView.Instance.IsVisible());
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void A_directed_camera_does_not_shake_and_finds_its_usual_size_again()
    {
        var (camera, hasArrived) = (Client.Framework.LogicSceneBase.LogicCamera!, false);
        // This shake would last nine seconds, so finding the camera still after 1.1 seconds shows
        // that directing it ends a shake under way. The second request, made during the move, has
        // no effect either.
        camera.CameraShake(range: 1, seconds: 9);
        camera.SetOrthographicSize(3);
        camera.CameraMovetoPos(new Vector2(4, 0), () => hasArrived = true, seconds: 1);
        camera.CameraShake(range: 1, seconds: 9);
        _test.Run(seconds: 1.1f);
        Assert.Equal((true, 4, 3, false), (hasArrived, camera.curTweenPos.X, camera.mainCamera.HalfHeight, camera.mainCamera.IsShaking));

        // Shaking is accepted again only after the camera has been released, so this call must
        // come before the next shake.
        camera.CameraResumeMove();
        camera.CameraShake(range: 1, seconds: 9);
        // Zero is no size of its own here: it brings back normalSize.
        camera.SetOrthographicSize(0);
        _test.Run(seconds: 1);
        Assert.Equal((camera.normalSize, true), (camera.mainCamera.HalfHeight, camera.mainCamera.IsShaking));
    }

    [Fact]
    public void A_weapon_is_found_in_its_evolved_form()
    {
        var weapons = _test.Hero.weaponControl;
        var bat = weapons.equWeapons[0];
        Assert.Equal((bat, true), (weapons.GetWeapon(bat.ID, out var normal), normal));

        var evolved = weapons.EquipWeapon(bat.TableData.CompositeResults[0]);
        bat.UnEquip();

        // The base weapon's ID now leads to the evolved weapon, and the out value turns false to
        // tell the two apart.
        Assert.Equal((evolved, false), (weapons.GetWeapon(bat.ID, out normal), normal));
        // The out value is true also when nothing is found, so a caller has to check the returned
        // weapon for null first.
        Assert.Equal((null, true), (weapons.GetWeapon(8, out normal), normal));
    }

    [Fact]
    public void A_weapon_that_is_gone_stands_for_the_one_it_would_evolve_with()
    {
        const int drone = 12, sister = 13;
        var weapons = _test.Hero.weaponControl;
        var (bat, carried) = (weapons.equWeapons[0], weapons.EquipWeapon(sister)!);

        weapons.UnEquipDesignWeapon(drone);
        // The drone is not carried, so its removal falls on the sister weapon, while the bat is
        // left alone.
        Assert.Equal((true, false), (bat.IsEquip, carried.IsEquip));
        weapons.UnEquipDesignWeapon(bat.ID);
        Assert.False(bat.IsEquip);
    }

    [Theory]
    [InlineData(Effect.Orientation.Right, -4, -1)]
    [InlineData(Effect.Orientation.Right, 6, 1)]
    [InlineData(Effect.Orientation.Left, 6, -1)]
    [InlineData(Effect.Orientation.None, -4, 1)]
    public void An_effect_looks_along_its_way(Effect.Orientation drawn, float towards, float side)
    {
        var puff = ActorEntity.SimplePlayEffect("Puff", Vector2.One)!;
        puff.DefaultOrient = drawn;

        // The way leads from X = 1 to the given X: -4 lies to the left and 6 to the right. A
        // picture drawn facing right is mirrored for -4, one drawn facing left is mirrored for 6,
        // and one without a direction is never mirrored in these cases.
        puff.SetOrientation(Vector2.One, new Vector2(towards, 2));

        // The mirroring is applied to the child that holds the picture, so the scale is read
        // there.
        Assert.Equal(side, MathF.Sign(puff.Object.Children[0].Transform.LocalScale.X));
    }

    [Fact]
    public void An_area_can_spare_whom_it_has_just_hit()
    {
        _test.Hero.weaponControl.equWeapons[0].GM_Disable = true;
        // With enemiesDmgTime set, the interval counts for the enemy that was hit; 100 seconds
        // allow just one hit in this test.
        var weapon = (DissolutionFieldWeapon)_test.Hero.weaponControl.EquipWeapon(4)!;
        (weapon.FieldObject.enemiesDmgTime, weapon.FieldObject.damageInterval) = (true, 100);
        var monster = _test.AddEnemy(101, _test.Hero.WPosition + new Vector2(0.7f, 0));
        // A hit takes one point of the shield, so 9 means one hit and 8 means two.
        monster.SetShildValue(10); // counts the hits
        monster.SetHold(true);

        _test.Run(seconds: 4);
        Assert.Equal(9, monster.ShieldAmount);
        // The new interval also applies to an enemy already hit: more than three seconds have
        // passed since then by the end of the next run, so one more hit lands.
        weapon.FieldObject.damageInterval = 3;
        _test.Run(seconds: 2);
        Assert.Equal(8, monster.ShieldAmount);
    }

    [Fact]
    public void What_is_not_to_be_kept_leaves_the_scene()
    {
        var puff = ActorEntity.SimplePlayEffect("Puff", Vector2.Zero)!;
        puff.noPoolEntity = true;

        _test.Run(seconds: 3);

        // The effect has ended without going to the pool: it is neither shown nor marked as
        // resting there.
        Assert.Equal((false, false), (puff.IsShown, puff.poolState));
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void A_figure_looks_where_it_goes_and_its_bar_stays_readable()
    {
        var bar = new SceneObject(_test.Stage, "HangPoint", _thing).Transform;
        _thing.Add(new AutoFlip { FlipFrequency = Vector2.Zero });
        _test.Run(seconds: 0.1f);

        // A step of 0.01 to the right is too small to turn the figure, so it keeps looking left
        // until the full step.
        foreach (var (way, side) in new[] { (-1, -1), (0.01f, -1), (1, 1) })
        {
            _thing.Transform.Position += new Vector2(way, 0);
            _test.Run(seconds: 0.5f);
            // The bar is a child of the figure and takes the same sign: -1 times -1 gives 1, so it
            // is not mirrored on the screen.
            Assert.Equal((side, side), (_thing.Transform.LocalScale.X, bar.LocalScale.X));
        }
    }

    [Fact]
    public void A_search_lists_who_is_within_it_by_tag()
    {
        _thing.Layer = Const.Layer.WeaponLayer;
        _thing.Add(new CircleCollider { Radius = 4, IsTrigger = true });
        var search = new SearchRangeItem { tagName = Const.ItemTag, ThirdPartyName = Const.EnemyTag };
        _thing.Add(search);
        var monster = _test.AddEnemy(101, new Vector2(3, 0));

        _test.Run(seconds: 0.1f);
        // The monster at distance 3 is inside the radius of 4 and carries the third-party tag, so
        // it is listed there and not among the targets.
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

        // The first call puts the child to sleep but leaves the object where it is, which is why
        // CheckView still reports it on the left.
        culling.UpdateView();
        Assert.False(picture.Active);
        Assert.Equal(BlockView.Left, _test.Battle.CheckView(_thing.Transform));
        // The second call moves the object into view and wakes the child.
        culling.UpdateView();
        Assert.True(picture.Active && _test.Battle.PointInView(_thing.Transform.Position));
    }
}
