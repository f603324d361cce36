namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>Opens the damage meters, wherever a fight is looked back at.</summary>
public sealed class DamageRankButton : Component
{
    protected override void OnWoken() => Get<UILogicButton>()!.Clicked += OnClickDmgRank;

    private static void OnClickDmgRank() => Utils.UI.OpenUI(Const.Path.PrefabUI.UIDamageMeters);
}
