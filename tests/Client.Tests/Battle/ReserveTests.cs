using System.Numerics;
using Gloamfield.Client.Battle;
using Gloamfield.Client.Reserve.Field;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Tests.Battle;

/// <summary>Parts for templates that none uses yet.</summary>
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
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void A_figure_looks_where_it_goes_and_its_bar_stays_readable()
    {
        var bar = new SceneObject(_test.Stage, "Bar", _thing).Transform;
        _thing.Add(new AutoFlip { FlipFrequency = Vector2.Zero, NotFlipList = [bar] });
        _test.Run(seconds: 0.1f);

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

        culling.UpdateView();
        Assert.False(picture.Active);
        Assert.Equal(BlockView.Left, _test.Battle.CheckView(_thing.Transform));
        culling.UpdateView();
        Assert.True(picture.Active && _test.Battle.PointInView(_thing.Transform.Position));
    }
}
