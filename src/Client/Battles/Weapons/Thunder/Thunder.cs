using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.Weapons.Thunder;

/// <summary>A bolt: it marks its place, and a moment later hurts all who stand there.</summary>
public sealed class Thunder : DamageCustom
{
    private const string StrikeAnimation = "jineng";

    public Skeleton? SkeletalAnim;

    /// <summary>Seconds until it hurts.</summary>
    public float damageTime = 0.5f;

    /// <summary>Seconds until nothing is left of it.</summary>
    public float destoryTime = 1;

    private float _time;
    private bool _hasStruck;
    private string _shockWaveRes = "";

    public void InitThunder(ThunderWeapon weapon)
    {
        SkeletalAnim?.Play(StrikeAnimation);
        InitBaseData(weapon);
        (_time, _hasStruck, _shockWaveRes) = (0, false, "");
    }

    /// <summary>A ring goes out from where it strikes.</summary>
    public void InitShockWave(string resource) => _shockWaveRes = resource;

    protected override void OnUpdated(float seconds)
    {
        _time += seconds;
        if (_time >= damageTime && !_hasStruck)
        {
            _hasStruck = true;
            SendShockWave();
            CastDamage();
        }

        if (_time >= destoryTime)
            BattleEntityPool.Release(this);
    }

    private void SendShockWave()
    {
        if (_shockWaveRes != "" && parent is SuperThunderWeapon weapon && Battle.Instance.CheckHeroVaild)
            weapon.Launch<ThunderShockWave>(_shockWaveRes, WPosition)?.InitShockWave(weapon);
    }
}
