namespace Gloamfield.Client.Screens.Growth;

/// <summary>One step of the tree with its piece of both tracks, which are golden as far as they are climbed.</summary>
public sealed class TalentPrefabItem : RecyclerBaseItem
{
    private const float GrowSeconds = 0.3f;

    public SceneObject normalObj = null!;
    public TalentNode node = null!;
    public TalentNode keyEvolved = null!;

    /// <summary>The gold in the plain track above and below the node, in the key track likewise, and in the branch between.</summary>
    public Image img = null!;

    public Image img1 = null!;
    public Image img2 = null!;
    public Image img3 = null!;
    public Image branch = null!;

    /// <summary>The player level that the steps from here on need.</summary>
    public Label Level = null!;

    public Image levelImg = null!;

    /// <summary>Above the last step that the player's level allows.</summary>
    public SceneObject targetLine = null!;

    /// <summary>The star at the head of the tree.</summary>
    public Image crown = null!;

    private TalentPrefabModel data = null!;

    private static int Commons => ClientEntry.Global._EvolveInfo.Commons;

    private static int Special => ClientEntry.Global._EvolveInfo.Special;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (TalentPrefabModel)model;
        Stage.Tweens.Kill(this);
        normalObj.Active = data.table != null;
        crown.Object.Active = data.table == null;
        crown.Grey = Commons >= Utils.Table.LoadAll<DREvolved>().Count ? 0 : 0.8f;
        if (data.table is not { } row)
            return;

        UpdatePlane(row);
        UpdateLine(row);
        if (data.JustLearned is { } talent)
            Grow(talent.IsKey);
        data.JustLearned = null;
    }

    protected override void CpnAwake()
    {
        node.button.Clicked += () => data.OnClickIconBnt(node);
        keyEvolved.button.Clicked += () => data.OnClickIconBnt(keyEvolved);
    }

    private static void ShowPole(Image gold, bool isThere, bool isLit) =>
        (gold.Object.Parent!.Active, gold.Amount) = (isThere, isLit ? 1 : 0);

    private void UpdatePlane(DREvolved row)
    {
        node.Show(new Talent(row, IsKey: false));
        keyEvolved.Object.Active = row.KeyEVO > 0;
        if (row.KeyEVO > 0)
            keyEvolved.Show(new Talent(row, IsKey: true));

        levelImg.Object.Active = row.Id > 1 && Utils.Table.Load<DREvolved>(row.Id - 1)?.Level != row.Level;
        levelImg.Picture = Stage.Pictures.Find(ClientEntry.Global._Wallet.Level >= row.Level ? "talents/level-lit" : "talents/level");
        Level.SetText("EquipInfoLevel", row.Level);
        targetLine.Active = ClientEntry.Global._Wallet.Level == row.Level
            && Utils.Table.Load<DREvolved>(row.Id + 1) is { } next && next.Level != row.Level;
    }

    /// <summary>The gold runs up to the node that is offered next.</summary>
    private void UpdateLine(DREvolved row)
    {
        ShowPole(img, isThere: true, isLit: row.Id <= Commons);
        ShowPole(img1, isThere: row.Id > 1, isLit: row.Id <= Commons + 1);
        ShowPole(img2, isThere: row.Id >= data.firstID && row.Id < data.lastID, isLit: row.Id < Special);
        ShowPole(img3, isThere: row.Id > data.firstID && row.Id <= data.lastID, isLit: row.Id <= Special);
        ShowPole(branch, isThere: row.KeyEVO > 0, isLit: row.Id <= Special);
    }

    private void Grow(bool isKey)
    {
        var gold = isKey ? branch : img;
        gold.Amount = 0;
        Stage.Tweens.Value(gold, 0, 1, GrowSeconds, static (pole, share) => pole.Amount = share).InRealTime().OwnedBy(this);
        (isKey ? keyEvolved : node).Cheer();
    }
}
