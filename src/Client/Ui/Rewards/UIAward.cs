using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>What the player has just received, item by item. In a lesson it collects itself.</summary>
public sealed class UIAward : UIDisplay<Utils.UIParameter.UIAward>
{
    private const float CollectsAfter = 3; // seconds from the last icon on
    private const float IconInterval = 0.05f;
    private const float IconTime = 0.18f;
    private const int IconsPerLine = 4;
    private const float LinesInView = 3.4f; // a cut one says that there are more
    private const float LineHeight = 155;
    private const float Margins = 27;

    public Image chest = null!;
    public Template itemPrefab = null!;
    public SceneObject root = null!;
    public UiRect scroll = null!;
    public UILogicButton collect = null!;
    public Label countdown = null!;

    private readonly List<DRItem> itemlist = [];

    protected internal override bool WaitsItsTurn => true;

    /// <summary>Collects: the rewards fly to their counters, and whoever opened the screen goes on.</summary>
    public void CloseBg()
    {
        if (IsClosed)
            return;
        var flight = new Utils.UIParameter.UIAwardAnimation { itemlist = itemlist, IsMedal = DisplayData.IsMedal };
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAwardAnimation, flight);
        try
        {
            DisplayData.callBackEvent?.Invoke();
        }
        finally
        {
            CloseSelf();
        }
    }

    /// <summary>There is nothing to refuse: whoever wants to go on has collected.</summary>
    protected internal override void OnClickBackGround() => CloseBg();

    protected override void OnInitDisplay()
    {
        collect.Clicked += CloseBg;
        if (DisplayData.chest is { } picture)
            chest.Picture = Stage.Pictures.Find(picture);
        ClientEntry.Global.cacheNewItem.Clear();
        var icons = DisplayData.itemlist.SelectMany(Unpack).ToList();
        for (var i = 0; i < icons.Count; i++)
            AddIcon(icons[i], i * IconInterval);

        countdown.Object.Active = ClientEntry.Guide.HasJustTaught;
        if (countdown.Object.Active)
            this.CollectItself(countdown, CollectsAfter, CloseBg, delay: icons.Count * IconInterval);
        scroll.Height = Math.Clamp((icons.Count + IconsPerLine - 1) / IconsPerLine, 1, LinesInView) * LineHeight + Margins;
    }

    /// <summary>Each piece of equipment has an icon of its own; hours of patrol become the gold that they bring.</summary>
    private static IEnumerable<DropInfo> Unpack(DropInfo reward)
    {
        if (Utils.Game.GetItemType(reward.type) != TableType.Item)
            return Enumerable.Repeat(reward, Math.Max(reward.count, 1));
        return Utils.Table.Load<DRItem>(reward.type)?.Type == (int)ItemType.IdleGold
            ? [new DropInfo(Const.GoldID, ClientEntry.Global.PatrolGold(hours: reward.count), 0)]
            : [reward];
    }

    private void AddIcon(DropInfo reward, float delay)
    {
        var icon = Utils.UI.InstantiateUI(itemPrefab, root);
        icon.Get<ItemCommonPrefab>()!.UpdateData(reward.type, reward.count);
        icon.Add(new UIOpenAnim { From = 0.5f, Seconds = IconTime, Delay = delay });
        AutoKillTweener(Stage.Tweens.Pause(delay).InRealTime().OnDone(static () => Utils.Sound.PlaySound(Audio.AudioIDType.RewardGetItem)));
        if (Utils.Game.GetItemType(reward.type) == TableType.Item && Utils.Table.Load<DRItem>(reward.type) is { } item)
            itemlist.Add(item);
    }
}
