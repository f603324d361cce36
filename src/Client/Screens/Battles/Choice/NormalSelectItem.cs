using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons.Choice;

namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>What a hero gets who has nothing left to learn: food or gold.</summary>
public sealed class NormalSelectItem : Component
{
    public UILogicButton Button = null!;
    public Label DescLabel = null!;

    private Action? _chosen;

    public enum NormalItem { None, Food, Gold }

    public NormalItem itemType { get; set; }

    /// <summary>Percent of the hero's health, or pieces of gold.</summary>
    public int value => itemType == NormalItem.Food ? WeaponOffers.FoodPercent : WeaponOffers.GoldPieces;

    public void SetData(Action chosen)
    {
        _chosen = chosen;
        Object.Active = itemType != NormalItem.Gold || Battle.Instance.PaysLoot;
        DescLabel.SetText(itemType == NormalItem.Food ? "Choice_Food_Desc" : "Choice_Gold_Desc", value);
    }

    protected override void OnWoken() => Button.Clicked += OnClickItem;

    private void OnClickItem()
    {
        if (itemType == NormalItem.Food)
            Battle.Instance.PickBottleHp(value);
        else
            Battle.Instance.PickGold(value);
        _chosen?.Invoke();
    }
}
