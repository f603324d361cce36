/*
 * Connects a small panel to the saver. Clicks and typing change demoData in memory at once, but it
 * is written under fileName only when the save button is clicked. Load replaces the whole object
 * and then refreshes the label and the input; it also runs once at the start.
 */
namespace Gloamfield.Reserve.Trials;

public sealed class DemoData
{
    public int clickCount;
    public string yourName = "Enter Your Name";

    /// <summary>
    /// Gives the log lines of Demo their text, as they append the record itself.
    /// </summary>
    public override string ToString() => $"[DemoData] Click Count: {clickCount}, Your Name: {yourName}";
}

/// <summary>A panel that tries out saving: a counter and a name, which two buttons save and load.</summary>
public sealed class Demo : Component
{
    /// <summary>Not the name of the player's own save.</summary>
    public string fileName = "demoData";

    public Label? hint;
    public Button count = null!;
    public Label countLabel = null!;
    public TextInput yourName = null!;
    public Button save = null!;
    public Button load = null!;

    public DemoData demoData { get; private set; } = new();

    protected override void OnStarted()
    {
        var saver = ClientEntry.Saver;
        this.Listen(() => saver.OnSaved += OnSaved, () => saver.OnSaved -= OnSaved);
        this.Listen(() => saver.OnLoaded += OnLoaded, () => saver.OnLoaded -= OnLoaded);
        hint?.Text = "This will get saved automatically when you change or input.";
        count.Clicked += () => Count(demoData.clickCount + 1);
        // Looks up demoData at each change, so after a Load it writes to the new object.
        yourName.Changed += name => demoData.yourName = name;
        save.Clicked += () => saver.Save(demoData, fileName);
        load.Clicked += Load;
        Load();
    }

    /// <summary>
    /// Stores the number while building the text, so field and label change together.
    /// </summary>
    private void Count(int clicks) => countLabel.Text = $"Click Count: {demoData.clickCount = clicks}";

    private void OnSaved(object record) => Stage.Log.Info("Saved Succesfully: " + record);

    private void OnLoaded(object record) => Stage.Log.Info("Loaded Successfully: " + record);

    private void Load()
    {
        demoData = ClientEntry.Saver.Load<DemoData>(fileName);
        // Stores the same number again, just to refresh the label.
        Count(demoData.clickCount);
        yourName.Value = demoData.yourName;
    }
}
