using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Weapons.Guardian;

/// <summary>
/// Balls that circle the hero, hit whom they meet and stop enemy fire. They come with each emission and go when their time is over;
/// without a cool-down they stay for good.
/// </summary>
public class GuardianWeapon : BaseWeapon
{
    public GuardianData data = null!;
    public Template balll = null!;

    private readonly List<GuardianBall> _balls = [];
    private float _curTime;
    private bool _isShown;

    /// <summary>Of the circle.</summary>
    public float Radius => data.Radius[Level];

    /// <summary>The circle grows and shrinks all the time.</summary>
    public bool Expand { get; protected set; }

    private bool IsPermanent => data.CoolDown[Level] == 0;

    public override WeaponType GetWeaponType() => WeaponType.Guardian;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => BeatBackPower = 2;

    protected override void Emitter()
    {
        if (!IsPermanent || !_isShown)
        {
            CreateWeapon();
            return;
        }

        foreach (var ball in _balls)
            ball.UpdateRange(range);
    }

    /// <summary>Puts all balls on the circle, evenly spaced.</summary>
    protected void CreateWeapon()
    {
        while (_balls.Count < Amount)
            _balls.Add(balll.Create<GuardianBall>(Object));
        for (var i = 0; i < Amount; i++)
        {
            PlayMultipleEmitSound();
            _balls[i].InitGuardian(this, MathF.Tau / Amount * i);
        }

        _curTime = 0;
        _isShown = true;
    }

    protected override void CustomUpdate(float seconds)
    {
        if (!_isShown || IsPermanent)
            return;
        _curTime += seconds;
        if (_curTime < duration)
            return;
        _isShown = false;
        foreach (var ball in _balls)
            ball.HideBall();
    }
}
