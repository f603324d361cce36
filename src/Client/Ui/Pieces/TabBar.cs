namespace Gloamfield.Client.Ui;

/// <summary>Tabs of which one is chosen, the first unless its screen says otherwise. Hidden tabs keep their numbers.</summary>
public sealed class TabBar : UiPart
{
    public Tab[] tabs = [];

    /// <summary>The player has chosen another tab.</summary>
    public event Action<int>? Changed;

    public event Action<int>? LockedClicked;

    /// <summary>Setting it tells nobody.</summary>
    public int Chosen
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < tabs.Length; i++)
                tabs[i].ShowChosen(i == value);
        }
    }

    public Tab this[int index] => tabs[index];

    protected override void OnWoken()
    {
        foreach (var (index, tab) in tabs.Index())
        {
            tab.ShowChosen(index == Chosen);
            tab.Clicked += () => Choose(index);
        }
    }

    private void Choose(int index)
    {
        if (tabs[index].IsLocked)
        {
            LockedClicked?.Invoke(index);
        }
        else if (index != Chosen)
        {
            Chosen = index;
            Changed?.Invoke(index);
        }
    }
}
