namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// Entries that share a button of the main screen. A click beside them sends them away. While only one of them is open, it stands in the
/// button's place.
/// </summary>
public sealed class EntryWindow : Component
{
    private readonly List<Entry> _members = [];

    public Bubble bubble = null!;
    public SceneObject entries = null!;

    /// <summary>All around the window.</summary>
    public Touchable outside = null!;

    /// <summary>What opens it.</summary>
    public Entry Button { get; private set; } = null!;

    public void Fill(Entry button, IEnumerable<Entry> members)
    {
        Button = button;
        _members.AddRange(members);
        _members.ForEach(member => member.button.Clicked += () => Leave(member));
    }

    public void Open()
    {
        Object.Active = true;
        bubble.PointAt(Button.Transform);
    }

    public void Close() => Object.Active = false;

    /// <summary>Looks again at what is open and what waits there. Once nothing does, the window goes by itself.</summary>
    public void Refresh()
    {
        var open = _members.FindAll(static member => member.Object.Active);
        Button.Object.Active = open.Count > 1;
        var place = Button.Object.Active ? entries : Button.Object.Parent;
        _members.ForEach(member => member.Object.SetParent(place, keepWorldPlace: false));

        var dots = open.SelectMany(static member => member.redDotItem.curType).Except([RedDotType.Bank]).ToList(); // a full pig costs money
        Button.redDotItem.SetKinds(dots);
        if (!Button.Object.Active || !RedDotManage.Instance.Check(dots, RedDotBase.General))
            Close();
    }

    protected override void OnWoken() => outside.Clicked += Close;

    /// <summary>Who collects finds the next gift at hand when he comes back.</summary>
    private void Leave(Entry way)
    {
        if (!way.redDotItem.curStatue)
            Close();
    }
}
