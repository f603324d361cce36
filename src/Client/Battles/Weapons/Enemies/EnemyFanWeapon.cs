namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Throws things in many directions, one after the other.</summary>
public abstract class EnemyFanWeapon<T> : EnemyBaseWeapon<T> where T : EnemyFanData
{
    /// <summary>Seconds between two throws that have no pause: on one spot they would look like one.</summary>
    protected const float LeastPause = 1 / 60f;

    private readonly List<Throw> _throws = [];

    public override float useDurationTime => data == null ? 0 : data.UseTime[0] + data.warningTime;

    /// <summary>Throws a fan that is aimed from a place, each round of it at once. The dead throw none.</summary>
    public void ManualEmitter(Vector2 from, T fan)
    {
        if (!Owner.IsDead && AimFrom(from) is { } aim)
            PlanFan(fan, from, aim, byLine: fan.LineInterval > 0, pause: 0);
    }

    protected override void Emitter()
    {
        if (data == null)
            return;
        WindUp(slowFor: useDurationTime);
        StrikeAfterWarning();
    }

    protected override void Strike()
    {
        ReleaseAfter(data!.UseTime[0]);
        Owner.SetHold(false);
        ThrowAll();
    }

    protected abstract void ThrowAll();

    protected abstract void ThrowOne(in Throw next);

    /// <summary>Plans the whole fan. Its first throw comes at once.</summary>
    /// <param name="byLine">All of a direction, then the next one; else all directions, then again.</param>
    /// <param name="pause">The least between two throws; 0 throws a whole round at once.</param>
    protected void PlanFan(T fan, Vector2 from, Vector2 aim, bool byLine, float pause, bool manual = false)
    {
        var step = fan.LineCount > 1 ? fan.Angle / fan.LineCount : 0;
        var time = 0f;
        if (byLine)
        {
            for (var line = 0; line < fan.LineCount; line++)
            {
                for (var one = 0; one < fan.OneCount; one++)
                    Plan(fan, line * fan.LineInterval + one * MathF.Max(fan.Interval, LeastPause), from, Direction(line), manual);
            }

            return;
        }

        for (var round = 0; round < fan.OneCount; round++, time += MathF.Max(fan.Interval, LeastPause))
        {
            for (var line = 0; line < fan.LineCount; line++, time += MathF.Max(fan.LineInterval, pause))
                Plan(fan, time, from, Direction(line), manual);
        }

        Vector2 Direction(int line) =>
            Vector2.Normalize(Utils.Math.VecRotateRoundDir(aim, (fan.clockwise ? 1 : -1) * (fan.Angle / 2 - (line + 1) * step)));
    }

    protected void Plan(T fan, float wait, Vector2 from, Vector2 towards, bool manual)
    {
        var next = new Throw(fan, wait, from, towards, manual);
        if (wait <= 0)
            ThrowOne(next);
        else
            _throws.Add(next);
    }

    /// <summary>Where the weapon aims: as its row says, or at the hero; none without a hero.</summary>
    protected Vector2? AimFrom(Vector2 place)
    {
        if (FixedDir)
            return SkillDirection;
        return HeroMiddle is { } hero && hero != place ? Vector2.Normalize(hero - place) : null;
    }

    protected override void OnLateUpdated(float seconds)
    {
        for (var i = 0; i < _throws.Count; i++)
        {
            var next = _throws[i] with { Wait = _throws[i].Wait - seconds };
            if (next.Wait > 0)
            {
                _throws[i] = next;
                continue;
            }

            _throws.RemoveAt(i--);
            ThrowOne(next);
        }
    }

    /// <summary>Something that is still to be thrown.</summary>
    /// <param name="Wait">Seconds.</param>
    /// <param name="Manual">From where the fan began, not from where the weapon is by then.</param>
    protected readonly record struct Throw(T Fan, float Wait, Vector2 From, Vector2 Towards, bool Manual);
}
