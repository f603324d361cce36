using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.Weapons.Guardian;

/// <summary>One ball of the circle. It hits an enemy each time it meets him anew, and ends the common shots that it meets.</summary>
public sealed class GuardianBall : DamageCollision
{
    private const float Bud = 0.1f; // units: its size when it comes and when it goes
    private const float GrowTime = 0.2f;

    /// <summary>How far out a circle goes that grows and shrinks.</summary>
    public float MaxRadius = 5;

    /// <summary>Units a second of that.</summary>
    public float ExpandSpeed = 10;

    private GuardianWeapon _weapon = null!;
    private float _rad;
    private float _curRadius;
    private bool _shrinks;
    private Tween _growth;

    public void InitGuardian(GuardianWeapon weapon, float rad)
    {
        _weapon = weapon;
        modifySize = false;
        InitBaseData(weapon);
        _rad = rad;
        if (_curRadius == 0)
            _curRadius = weapon.Radius;
        Place();
        ShowBall();
    }

    /// <summary>The weapon has another range now.</summary>
    public void UpdateRange(float diameter)
    {
        if (diameter == range)
            return;
        range = diameter;
        ShowBall();
    }

    public void HideBall()
    {
        if (_growth.IsRunning)
            return; // it has only just come
        _growth = Stage.Tweens.Scale(Transform, Bud, GrowTime).OnDone(this, static ball => ball.SetVisible(false));
    }

    protected override void OnPhysicsStep(float seconds)
    {
        if (owner.IsDead)
            return; // everybody waits for him
        _rad = (_rad + speed * MathF.Tau * seconds) % MathF.Tau;
        if (_weapon.Expand)
            Expand(seconds);
        Place();
    }

    private void ShowBall()
    {
        SetScale(Bud);
        SetVisible(true);
        _growth.Kill();
        _growth = Stage.Tweens.Scale(Transform, range, GrowTime);
    }

    private void Expand(float seconds)
    {
        _curRadius += (_shrinks ? -ExpandSpeed : ExpandSpeed) * seconds;
        if (_curRadius >= MaxRadius)
            _shrinks = true;
        else if (_curRadius <= _weapon.Radius)
            _shrinks = false;
    }

    private void Place() => Transform.LocalPosition = Utils.GetCircularPosition(_rad, _curRadius);
}
