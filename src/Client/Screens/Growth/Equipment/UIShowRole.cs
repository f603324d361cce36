namespace Gloamfield.Client.Screens.Growth;

/// <summary>The hero who goes to battle, with his weapon in his hand. He is glad about a new one.</summary>
public sealed class UIShowRole : GameComponent
{
    public Figure figure = null!;

    private string _model = "";

    public DREquipment? Weapon { get; private set; }

    /// <param name="cheers">Also when nothing is new.</param>
    public void Show(DREquipment? weapon, bool cheers)
    {
        var model = ClientEntry.Global.GetBattleRole().Model;
        figure.ShowHero(model, weapon);
        if (cheers || (_model, Weapon) != (model, weapon))
            figure.Cheer();
        (_model, Weapon) = (model, weapon);
    }
}
