using Gloamfield.Engine;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The menu of pages. The chosen button grows and pushes those to its right aside.</summary>
public sealed class MenuButtonGroup : GameComponent
{
    public MenuScaleButton[] buttons = null!;

    /// <summary>Hears the number of the chosen button, also when it was chosen before.</summary>
    public Action<int>? OnClickEvent { get; set; }

    /// <summary>Of the chosen button's word.</summary>
    public Color DefaultColor { get; set; } = Color.White;

    /// <summary>Of the other words.</summary>
    public Color OtherColor { get; set; } = Color.Clear;

    public float Width { get; set; } = 120;

    /// <summary>How much wider the chosen button is.</summary>
    public float offset { get; set; } = 120;

    /// <summary>How much larger its picture is.</summary>
    public float ScaleSize { get; set; } = 1.5f;

    /// <summary>As a click on that button: its gate may refuse.</summary>
    public void SetSelectBtn(int index)
    {
        if (Array.Find(buttons, button => button.Index == index) is { } chosen && chosen.gate.LetsPass())
            chosen.OnClickButton();
    }

    public void UpdateAllButton(int index, bool atOnce = false)
    {
        OnClickEvent?.Invoke(index);
        foreach (var button in buttons)
            button.UpdateState(index, atOnce);
    }

    /// <summary>Gates and red dots look again.</summary>
    public void Refresh()
    {
        foreach (var button in buttons)
        {
            button.gate.FuncUpdate();
            button.redDotItem.RedUpdate();
        }
    }
}
