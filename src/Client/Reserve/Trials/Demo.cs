/*
 * Tries out the saver with a small record of clicks and a name. The controls write into the record
 * as they are used, the two buttons save it or load it, and a load replaces the record and shows
 * its values again. It loads once at the start too.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Reserve.Trials;

public sealed class DemoData
{
    public int clickCount;
    public string yourName = "Enter Your Name";

    public override string ToString() => $"[DemoData] Click Count: {clickCount}, Your Name: {yourName}";
}

/// <summary>A panel that tries out saving: a counter and a name, which two buttons save and load.</summary>
public sealed class Demo : Component
{
    /// <summary>Not the name of the player's own save.</summary>
    public string fileName = "demoData";

    public Label? hint;
    /// <summary>
    /// This and the controls below must be set before OnStarted hooks onto them; only the hint may
    /// be missing.
    /// </summary>
    public Button count = null!;
    public Label countLabel = null!;
    public TextInput yourName = null!;
    public Button save = null!;
    public Button load = null!;

    public DemoData demoData { get; private set; } = new();

    protected override void OnStarted()
    {
        hint?.Text = "This will get saved automatically when you change or input.";
        // The handlers read the property at each click, so they follow a record that Load has
        // replaced.
        count.Clicked += () => Count(demoData.clickCount + 1);
        yourName.Changed += name => demoData.yourName = name;
        save.Clicked += Save;
        load.Clicked += Load;
        Load();
    }

    /// <summary>
    /// Sets the record and the label in one go, so the two agree.
    /// </summary>
    private void Count(int clicks) => countLabel.Text = $"Click Count: {demoData.clickCount = clicks}";

    private void Save()
    {
        ClientEntry.Saver.Save(demoData, fileName);
        Stage.Log.Info("Saved Succesfully: " + demoData);
    }

    private void Load()
    {
        demoData = ClientEntry.Saver.Load<DemoData>(fileName);
        Stage.Log.Info("Loaded Successfully: " + demoData);
        Count(demoData.clickCount);
        yourName.Value = demoData.yourName;
    }
}
