/*
 * Plays pooled effects on an empty field and reads poolState, which is true once they are back in
 * the pool, to check when they end and that reuse starts them afresh.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Battles;

public sealed class EffectTests : IDisposable
{
    private readonly TestBattle _test = new(TestBattle.EmptyField);

    [Theory]
    [InlineData("Puff", 0.25f)] // as long as its particles
    [InlineData("Hero_liuxue", 0.3f)] // as it says itself
    public void An_effect_goes_when_it_has_played(string name, float seconds)
    {
        var effect = ActorEntity.SimplePlayEffect(name, Vector2.Zero)!;

        // For 0.25 seconds this looks at 0.35, when the effect must still be out, and then at
        // 0.55, when it must be back.
        _test.Run(seconds + 0.1f);
        Assert.False(effect.poolState);
        _test.Run(seconds: 0.2f);
        Assert.True(effect.poolState);
    }

    [Fact]
    public void What_ends_early_is_not_cut_short_the_next_time()
    {
        var effect = Take();
        effect.SetEffect(Vector2.Zero);
        _test.Run(seconds: 0.5f);
        BattleEntityPool.Release(effect);

        // Only the same object could carry something over: 0.5 seconds left from its first play
        // would make 0.8 by the check below.
        Assert.Same(effect, Take());
        effect.SetEffect(Vector2.Zero);
        _test.Run(seconds: 0.3f);

        Assert.False(effect.poolState);
    }

    [Fact]
    public void It_hits_once_after_a_while()
    {
        var hits = 0;
        var effect = Take();
        effect.SetEffect(Vector2.Zero, autoReturn: false);
        effect.SetHitEvent(() => hits++);

        _test.Run(seconds: 0.45f);
        Assert.Equal(0, hits);
        _test.Run(seconds: 1);
        Assert.Equal(1, hits);
    }

    public void Dispose() => _test.Dispose();

    private static Effect Take() => BattleEntityPool.Get<Effect>("Explosion", BattleEntityPool.EntityType.Effect)!;
}
