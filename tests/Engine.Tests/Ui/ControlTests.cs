using Gloamfield.Engine.Input;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui;

public sealed class ControlTests
{
    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        using var screen = new TestScreen("""
            <Row name="Tabs" gap="10"><ToggleGroup />
              <UiRect name="1" size="100"><Toggle /><UiRect name="On" /><UiRect name="Off" /></UiRect>
              <UiRect name="2" size="100"><Toggle /></UiRect>
            </Row>
            """);
        var (first, second, group) = (screen.Get<Toggle>("1"), screen.Get<Toggle>("2"), screen.Get<ToggleGroup>("Tabs"));
        var heard = "";
        first.Changed += isOn => heard += $"1 {isOn} ";
        second.Changed += isOn => heard += $"2 {isOn} ";
        Assert.True(first.IsOn && first.On!.Active && !first.Off!.Active);

        screen.Click(55, 0);
        screen.Click(55, 0);
        Assert.Equal(second, group.Chosen);
        Assert.Equal("2 True 1 False ", heard);

        first.SetSilently(true);
        Assert.True(first.IsOn && second.IsOn);
        Assert.Equal("2 True 1 False ", heard);

        second.Object.Active = false;
        group.AllowsNone = true;
        first.IsOn = false;
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void A_slider_follows_pointers_and_keys()
    {
        using var screen = new TestScreen("""
            <Bar name="Volume" size="220,20" padding="10,0"><Slider Value="4" Max="10" Step="1" />
              <UiRect name="Fill" stretch="all" /><UiRect name="Knob" size="30" />
            </Bar>
            """);
        var slider = screen.Get<Slider>("Volume");
        Assert.Equal(80, screen.Get<UiRect>("Fill").Width, 3);
        Assert.Equal(-20, screen.Get<UiRect>("Knob").Position.X, 3);

        screen.Press(41, 0);
        Assert.Equal(7, slider.Value);
        screen.Drag(500, 30);
        Assert.Equal(10, slider.Value);
        screen.Release();

        screen.Strike(Key.Left); // the first key only shows where it would act
        screen.Strike(Key.Left);
        Assert.Equal(9, slider.Value);
    }

    [Fact]
    public void Keys_lead_through_a_menu_and_stay_within_a_popup()
    {
        using var screen = new TestScreen("""
            <Column gap="10">
              <Row gap="10"><UiRect name="A" size="100,50"><Button /></UiRect><UiRect name="B" size="100,50"><Button /></UiRect></Row>
              <UiRect name="Wide" size="210,50"><Button default="true" /></UiRect>
            </Column>
            <UiRect name="Popup" stretch="all" active="false"><Touchable /><UiRect name="Close" size="60"><Button /></UiRect></UiRect>
            """);
        var focus = screen.Stage.Ui.Focus;
        var clicked = "";
        screen.Get<Button>("Wide").Clicked += () => clicked += "wide ";
        screen.Get<Button>("B").Clicked += () => clicked += "b ";

        screen.Strike(Key.Enter);
        Assert.Equal("wide ", clicked);
        Assert.False(focus.IsVisible);

        screen.Strike(Key.Up);
        Assert.Equal("Wide", focus.Current!.Object.Name);
        screen.Strike(Key.Up);
        screen.Strike(Key.Right);
        screen.Strike(Key.Right);
        Assert.Equal("B", focus.Current!.Object.Name);
        screen.Strike(Key.Enter);
        Assert.Equal("wide b ", clicked);

        screen.Root.Find("Popup")!.Active = true;
        screen.Stage.Step();
        Assert.Equal("Close", focus.Current!.Object.Name);
        screen.Strike(Key.Up);
        Assert.Equal("Close", focus.Current!.Object.Name);

        screen.Press(300, 300);
        Assert.False(focus.IsVisible);
        screen.Release();
    }
}
