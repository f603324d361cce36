using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>What enemies have in common beside their body: a bar over the heads of elites.</summary>
public sealed class EnemyLogicRoot : GameComponent
{
    /// <summary>The bar to copy for an elite.</summary>
    public Template? HpBarObj;

    private Slider2D? _hpbar;

    public void InitRoot(Enemy enemy)
    {
        var isElite = enemy.GetActorType is ActorType.EnemyElite or ActorType.EnemyEliteEx;
        if (isElite && _hpbar == null && HpBarObj != null)
        {
            var bar = HpBarObj.Create(Object);
            bar.Transform.LocalPosition = new Vector2(0, enemy.EnemyHeight);
            _hpbar = bar.GetBelow<Slider2D>(evenInactive: true);
        }

        if (_hpbar == null)
            return;
        _hpbar.Object.Active = isElite;
        ChangeHpBar(enemy.Hp, enemy.MaxHp);
    }

    public void ChangeHpBar(int hp, int maxHp)
    {
        _hpbar?.SetState(hp, maxHp);
        if (hp <= 0)
            _hpbar?.Object.Active = false;
    }
}
