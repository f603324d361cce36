namespace Gloamfield.Client.Screens.Events;

/// <summary>A rule of the day: green when it helps the player, red when it hinders him. A click tells what it does.</summary>
public sealed class DailyRuleCard : Component
{
    private const int FirstHindrance = 100;

    public UILogicButton button = null!;
    public Image ground = null!;
    public Image ruleIcon = null!;
    public Label ruleName = null!;

    public DRLeveBuff Rule { get; private set; } = null!;

    public void Show(DRLeveBuff rule)
    {
        Rule = rule;
        ground.Picture = Stage.Pictures.Find(rule.Type < FirstHindrance ? "ui/card-green" : "ui/card-red");
        ruleIcon.Picture = Stage.Pictures.Find(rule.Icon);
        ruleName.SetText(rule.Name);
    }

    public void OnCheckBuffInfo() =>
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICommonInfo, new Utils.UIParameter.UICommonInfo { item = Transform, bufftable = Rule });

    protected override void OnWoken() => button.Clicked += OnCheckBuffInfo;
}
