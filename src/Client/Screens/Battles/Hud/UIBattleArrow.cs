using Gloamfield.Client.Battles;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>Points at what lies outside of the view and is worth a way.</summary>
public sealed class UIBattleArrow : Component
{
    public Template Arrow = null!;

    /// <summary>Where they move.</summary>
    public SceneObject Arrows = null!;

    /// <summary>What they may not cover.</summary>
    public UiRect Buttons = null!;

    private readonly List<ArrowItem> _arrows = [];
    private GameObjectPoolComponent.Pool _pool = null!;

    protected override void OnWoken()
    {
        _pool = ClientEntry.GameObjectPool.CreatePool(Arrow, Arrows);
        if (Battle.IsValid())
            Battle.Instance.OnDropItemArrowAddEvent = OnDropItemArrowAddEvent;
    }

    private void OnDropItemArrowAddEvent(Transform target)
    {
        if (target.Object is not { IsDestroyed: false, Active: true })
            return;
        var arrow = _pool.Get(Arrows).Get<ArrowItem>()!;
        if (!_arrows.Contains(arrow))
            _arrows.Add(arrow);
        arrow.InitArrow(target, _pool, _arrows, Buttons);
    }
}
