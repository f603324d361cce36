using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>The hero's hand: it picks up what lies within its reach.</summary>
public sealed class CheckDiamond : ISingletonMono<CheckDiamond>, ITriggerEnter
{
    private Hero? _hero;
    private CircleCollider _reach = null!;

    /// <summary>Where drops fly to.</summary>
    public Vector2 Position => Transform.Position;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (!Battle.Instance.GameOver)
            other.Object.Get<DropBase>()?.Pick(Transform);
    }

    /// <summary>What has fallen within its reach while the hero lay dead is touched anew.</summary>
    public void Reopen()
    {
        _reach.Enabled = false;
        _reach.Enabled = true;
    }

    protected override void OnWoken()
    {
        base.OnWoken();
        _hero = Object.GetAbove<Hero>();
        _reach = Get<CircleCollider>()!;
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_hero != null && _hero.PickRange != _reach.Radius)
            _reach.Radius = _hero.PickRange;
    }
}
