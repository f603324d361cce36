/*
 * Shows one skin in one of three states that the pet's SkinList and the player's items decide:
 * owned, ready to unlock, or out of reach. UpdateViews fills in picture and bonuses, then
 * UpdateObj sets cost, dot and button. A click hands the skin to the model's OnClickActiveBtn, so
 * the button's text here must agree with what that handler does in each state.
 */
using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>A skin with what it adds, and the button that tries it on, unlocks it or wears it.</summary>
public sealed class PetTurnedPrefabItem : RecyclerBaseItem
{
    public ItemCommonPrefab cell = null!;
    public Label effname = null!;
    public Label isActivated = null!;
    public Label addAttack = null!;
    public Label addHealth = null!;
    public CostMaterialCommon cost = null!;
    public UILogicButton btn = null!;
    public SceneObject reddot = null!;
    public SceneObject weartips = null!;

    public PetTurnedPrefabModel data { get; private set; } = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (PetTurnedPrefabModel)model;
        var (skin, wearer) = (data.table, Utils.Table.Load<DRPet>(data.pet.PetId)!);
        var isOwned = data.pet.SkinList.Contains(skin.Id);
        // The worn skin shows a tip in place of the button, as there is nothing left to do with
        // it.
        var isWorn = skin.Id == PetGrowth.Skin(wearer, data.pet);
        cell.ShowPicture(Figure.LargePet(skin.Icon), skin.Quality);
        (cell.IsLocked, cell.Quality.Active, cell.Get<UILogicButton>()!.Interactable) = (!isOwned, wearer.Special, false);
        effname.SetText(skin.Name);
        isActivated.SetText(isOwned ? "PetInfo_Activated" : "PetInfo_NotActivated");
        addAttack.ShowWithin(Bonus(ActorAttribute.Ap));
        addHealth.ShowWithin(Bonus(ActorAttribute.MaxHp));
        (weartips.Active, btn.Object.Active) = (isWorn, !isWorn);
        UpdateObj(isOwned);
    }

    /// <summary>
    /// Reads data at the click, so a reused item sends the skin it shows now.
    /// </summary>
    protected override void CpnAwake() => btn.Clicked += () => data.OnClickActiveBtn(data.table);

    /// <summary>
    /// A skin without this attribute gives null; a value of 50 gives "+50".
    /// </summary>
    private string? Bonus(ActorAttribute attribute) => data.table.Attr.TryGetValue((int)attribute, out var value) ? $"+{value}" : null;

    private void UpdateObj(bool isOwned)
    {
        var price = data.table.ActivateItem;
        cost.Object.Active = !isOwned && price.Count > 0;
        foreach (var (item, needed) in price)
            cost.SetData(Utils.Table.Load<DRItem>(item)!, ClientEntry.Global.GetOwned(item), needed);

        // Set before the button, whose text and face read reddot.Active for a skin not owned yet.
        reddot.Active = !isOwned && price.All(static part => ClientEntry.Global.GetOwned(part.Key) >= part.Value);
        var (text, face) = isOwned ? ("PetInfo_Replace", "claim")
            : reddot.Active ? ("PetInfo_Activity", "primary")
            : ("PetInfo_Check", "secondary");
        btn.textLabel!.SetText(text);
        btn.face!.Picture = Stage.Pictures.Find("ui/button-small-" + face);
    }
}
