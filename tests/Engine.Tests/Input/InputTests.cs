/*
 * Feeds raw key, mouse, text and wheel events into a stage's input and checks what it reports step
 * by step. Events may arrive at any time, but a step is what turns them into the state that can be
 * asked for, so each test sends first, steps, then reads.
 */
using System.Numerics;
using Gloamfield.Engine.Input;

namespace Gloamfield.Engine.Tests.Input;

public sealed class InputTests : IDisposable
{
    private readonly TestStage _test = new();

    private InputState Input => _test.Stage.Input;

    [Fact]
    public void A_press_between_two_steps_is_not_lost()
    {
        // Press and release both arrive before any step. The first step must report the press and
        // a held key, and the release waits for the second.
        Input.Press(Key.Enter);
        Input.Release(Key.Enter);
        Input.Mouse.MoveTo(new(10, 20));
        Input.Mouse.Press();
        Input.Mouse.Release();

        _test.Stage.Step();
        Assert.True(Input.WasPressed(Key.Enter) && Input.IsHeld(Key.Enter) && !Input.WasReleased(Key.Enter));
        Assert.True(Input.Mouse is { WasPressed: true, IsHeld: true, Position: { X: 10, Y: 20 } });

        _test.Stage.Step();
        Assert.True(Input.WasReleased(Key.Enter) && !Input.IsHeld(Key.Enter) && !Input.WasPressed(Key.Enter));
        Assert.True(Input.Mouse.WasReleased);

        _test.Stage.Step();
        Assert.False(Input.WasReleased(Key.Enter) || Input.Mouse.WasReleased);
    }

    [Fact]
    public void A_held_key_repeats_after_a_while()
    {
        var struck = 0;
        Input.Press(Key.Backspace);
        for (var i = 0; i < 60; i++)
        {
            _test.Stage.Step();
            struck += Input.WasStruck(Key.Backspace) ? 1 : 0;
            // After 21 steps only the press itself has counted; the repeats come in the remaining
            // 39.
            if (i == 20)
                Assert.Equal(1, struck);
        }

        Assert.InRange(struck, 10, 20);
    }

    [Fact]
    public void Text_and_wheel_count_for_one_step()
    {
        Input.Type("ที่");
        Input.Type("é");
        // Turns within a step add up, 1 + 2 = 3, and text joins in the order typed.
        Input.TurnWheel(new Vector2(0, 1));
        Input.TurnWheel(new Vector2(0, 2));

        _test.Stage.Step();
        Assert.Equal("ที่é", Input.TypedText);
        Assert.Equal(3, Input.Wheel.Y);

        _test.Stage.Step();
        Assert.Equal("", Input.TypedText);
        Assert.Equal(0, Input.Wheel.Y);
    }

    public void Dispose() => _test.Dispose();
}
