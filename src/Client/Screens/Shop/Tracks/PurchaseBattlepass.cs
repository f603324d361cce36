/*
 * Shows what a tier still has to give, with its price, before any payment starts. SetData fills
 * and opens the panel and keeps the buy callback; the price button closes the panel and then runs
 * it, while the background and the close button only close it.
 */
using Gear = Gloamfield.Shared.Schema.Gear;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>Before a tier of a pass is bought: all that it will give, from the first step to the last.</summary>
public sealed class PurchaseBattlepass : Component
{
    public Touchable Background = null!;
    public UILogicButton close = null!;
    public Image card = null!;
    public Image picture = null!;
    public Label titleLabel = null!;
    public RewardStrip itemlist = null!;
    public PriceButton price = null!;

    private Action? callBack;

    public void SetData(IReadOnlyList<TierStep> steps, Gear gear, Action buy, string priceText)
    {
        callBack = buy;
        Object.Active = true;
        card.Picture = Stage.Pictures.Find(gear == Gear.T1 ? "ui/card-blue" : "ui/card-golden");
        picture.Picture = Stage.Pictures.Find($"cards/pass-{steps[0].table.Type}");
        titleLabel.SetText(gear == Gear.T1 ? "Tier_1" : "Tier_2");
        // Steps not reached yet count too, and only those already claimed in this tier drop out.
        // Amounts of one key are added up, so 100 and 50 of the same item show as 150.
        itemlist.Show(steps.Where(step => !step.HasClaimed(gear)).SelectMany(step => step.table.Presents(gear))
            .AggregateBy(static reward => reward.Key, 0, static (sum, reward) => sum + reward.Value));
        price.ShowMoney(priceText);
        Stage.Ui.Focus.MoveTo(price.button);
    }

    public void OnClickCostBtn()
    {
        OnCloseBg();
        callBack?.Invoke();
    }

    public void OnCloseBg() => Object.Active = false;

    protected override void OnWoken()
    {
        price.OnClick = OnClickCostBtn;
        Background.Clicked += OnCloseBg;
        close.Clicked += OnCloseBg;
    }
}
