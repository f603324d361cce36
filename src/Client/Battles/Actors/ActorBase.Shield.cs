using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Actors;

// A shield takes whole hits, whatever their size.
public abstract partial class ActorBase
{
    private Effect? _shildEffect;

    /// <summary>Hits that the shield still takes.</summary>
    public int ShieldAmount { get; private set; }

    public void SetShildValue(int points)
    {
        if (points == 0)
            return;
        ShieldAmount += points;
        if (ShieldAmount < 1 || _shildEffect != null)
            return;
        _shildEffect = SimplePlayEffect(Const.ResName.ShildEffect, this, autoDelete: false);
        if (_shildEffect != null)
            _shildEffect.Transform.LocalScale = new Vector2(mountEffectSize);
    }

    /// <summary>A point of the shield is used up.</summary>
    protected virtual void ShildDestory() { }

    protected void ReleaseShild()
    {
        ShieldAmount = 0;
        if (_shildEffect != null)
            BattleEntityPool.Release(_shildEffect);
        _shildEffect = null;
    }

    /// <summary>Whether the shield takes this hit.</summary>
    private bool CheckShild()
    {
        if (ShieldAmount < 1)
            return false;
        ShieldAmount--;
        ShildDestory();
        if (ShieldAmount < 1)
            ReleaseShild();
        return true;
    }
}
