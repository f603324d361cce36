/*
 * Draws the worn charms slot by slot, sums their attack and health into two pills and writes a row
 * of words per slot. It all runs through InitUpdate, which a refresh calls with still numbers and
 * a change of the charm list with rolling ones.
 */
using Gloamfield.Engine.Templates;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The six charms that the hero wears, what they add up to, and what each of them does.</summary>
public sealed class UIMountings : UIDisplay
{
    public AccessoryObj[] Root = [];
    public TotalPill Att = null!;
    public TotalPill HP = null!;
    public SceneObject group = null!;
    public Template SkillText = null!;
    public UILogicButton allBtn = null!;
    public UILogicButton mergeBtn = null!;

    private readonly Copies<WornCharmRow> _rows = new();

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Accessories);
        allBtn.Clicked += OnClickMyMountings;
        mergeBtn.Clicked += OnClickSynthesis;
        // The event is static and can outlive this screen, so the way to unsubscribe is handed
        // over together with the subscription.
        this.Listen(() => GlobalComponent._AccessoryListUpdate += equipUpdate, () => GlobalComponent._AccessoryListUpdate -= equipUpdate);
    }

    protected internal override void OnRefreshView() => InitUpdate(rolls: false);

    private static void OnClickMyMountings() => Utils.UI.OpenUI(PrefabUI.UIMyAccessory);

    private static void OnClickSynthesis() => Utils.UI.OpenUI(PrefabUI.UIAccessorySys);

    private void equipUpdate(Dictionary<string, AccessoryModel>? changed) => InitUpdate(rolls: true);

    private void InitUpdate(bool rolls)
    {
        // The slots take their charms first, as the sums and the rows below read CurModel from
        // them. An empty slot adds 0.
        foreach (var slot in Root)
            slot.SetAccessoryData(ClientEntry.Global.GetWearAccessory(slot.Slot));
        Att.Show(Root.Sum(static slot => slot.CurModel?.Atk ?? 0), rolls);
        HP.Show(Root.Sum(static slot => slot.CurModel?.Hp ?? 0), rolls);
        _rows.Show(SkillText, group, Root, static (row, slot, _) => row.Show(slot));
    }
}
