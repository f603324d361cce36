/*
 * Shows one offered weapon, passive or evolution and passes its row to the page's callback when
 * clicked. SetData fills the whole card from the row and the hero's present state, so it has to
 * run again for each draw. It also reaches beyond the card: partners of the offered weapon start
 * to pulse in the slots of the page, which the page must have calmed beforehand.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>One card of the weapon choice.</summary>
public sealed class WeaponSelectItem : Component
{
    private const int LastGuidedLevel = 2; // up to here the game says which new weapons are good for beginners

    public UILogicButton Button = null!;
    public Label NameLabel = null!;
    public Label DescLabel = null!;
    public Label GroupLabel = null!;
    public Image Icon = null!;
    public StarRoot NormalStar = null!;
    public SceneObject SuperStar = null!;
    public SceneObject newTag = null!;
    public SceneObject RecommendLabel = null!;

    // The side of the card, by kind

    public SceneObject normalImg = null!;
    public SceneObject newImg = null!;
    public SceneObject passiveImg = null!;
    public SceneObject superImg = null!;

    /// <summary>What it evolves with.</summary>
    public SceneObject evolutionObj = null!;

    public List<WeaponIcon> evolutionIcons = null!;

    /// <summary>Makes the card of an evolution golden.</summary>
    public SceneObject superEffect = null!;

    /// <summary>The two that become the evolved weapon.</summary>
    public List<WeaponIcon> ingredients = null!;

    /// <summary>The charm that the hero wears for this weapon.</summary>
    public Image myaccessory = null!;

    public Image accessoryIcon = null!;

    private Action<DRWeapon>? _selectCallBack;

    public DRWeapon? table { get; private set; }

    /// <param name="owned">The slots that show what the hero has: partners of what is offered pulse there.</param>
    public void SetData(DRWeapon row, List<WeaponIcon> owned, Action<DRWeapon> callback)
    {
        table = row;
        _selectCallBack = callback;
        // Counts from 0, and is below 0 for a weapon that the hero does not have.
        var level = Battle.Instance.GetWeaponLevel(row.Id);
        var group = (WeaponGroupType)row.Type;

        NameLabel.SetText(row.Name);
        // One choice can bring two levels, and both the text and the stars have to promise the
        // same number.
        var levels = Battle.Instance.controlHero!.DoubleWeaponLevUp ? 2 : 1;
        DescLabel.Text = WeaponGains.Describe(row, level, level + levels, withPurpose: true);
        Icon.Picture = Stage.Pictures.Find(row.Icon);
        ShowNews(row, isNew: level < 0);

        // A weapon of the normal group gets one of two sides, depending on whether the hero has
        // it; passives and evolutions have one each.
        normalImg.Active = group == WeaponGroupType.Normal && level >= 0;
        newImg.Active = group == WeaponGroupType.Normal && level < 0;
        passiveImg.Active = group == WeaponGroupType.Passive;
        superImg.Active = superEffect.Active = group == WeaponGroupType.Super;
        GroupLabel.SetText(group switch
        {
            WeaponGroupType.Passive => "Choice_Passive",
            WeaponGroupType.Super => "Choice_Super",
            _ => "Choice_Weapon",
        });
        NormalStar.Object.Active = group != WeaponGroupType.Super;
        SuperStar.Active = group == WeaponGroupType.Super;
        // Stars count from 1, levels from 0. A new weapon (-1) shows -1 + 1 + 1 = 1 star; one at
        // level 2 shows 4, or 5 if levels come in twos, but never more than the maximum. The last
        // star throbs as the one to be gained.
        if (NormalStar.Object.Active)
            NormalStar.SetStar(Math.Min(level + 1 + levels, Const.MaxWeaponLevel), animTip: true);
        ShowPartners(row, owned);
        ShowIngredients(row);
        ShowAccessory(row);
    }

    protected override void OnWoken() => Button.Clicked += OnClickSelect;

    private void OnClickSelect()
    {
        // Before the first SetData there is no row, and a click does nothing.
        if (table != null)
            _selectCallBack?.Invoke(table);
    }

    /// <summary>
    /// A new weapon gets one of the two tags, never both; one that the hero has gets neither.
    /// </summary>
    private void ShowNews(DRWeapon row, bool isNew)
    {
        var isForBeginners = Battle.Instance.Level.Id <= LastGuidedLevel
            && (WeaponType)row.WeaponType is WeaponType.DissolutionField or WeaponType.Guardian;
        newTag.Active = isNew && !isForBeginners;
        RecommendLabel.Active = isNew && isForBeginners;
    }

    private void ShowPartners(DRWeapon row, List<WeaponIcon> owned)
    {
        // Partnership counts in both directions, whichever of the two rows names the other. Left
        // out are weapons that may not appear and those for which the hero has the evolution
        // already.
        var partners = Utils.Table.LoadAll<DRWeapon>()
            .Where(other => (row.Compose.Contains(other.Id) || other.Compose.Contains(row.Id))
                && Battle.Instance.WeaponOffers.AppearCondition(other)
                && !Battle.Instance.controlHero!.weaponControl.GetWeaponeHasEvolution(other))
            .ToList();
        evolutionObj.Active = partners.Count > 0;
        for (var i = 0; i < evolutionIcons.Count; i++)
        {
            // Partners beyond the number of icons are not drawn on the card, yet they still pulse
            // in the hero's slots below.
            evolutionIcons[i].Object.Active = i < partners.Count;
            if (i < partners.Count)
                evolutionIcons[i].SetData(partners[i]);
        }

        // Only switches pulses on, never off: several cards share these slots, and one must not
        // undo what another has marked. Empty slots have no row and match nothing.
        foreach (var icon in owned)
        {
            if (partners.Contains(icon.table!))
                icon.SetScaleTip(true);
        }

        // Has to follow SetData, which hides the owned mark and stops the pulse.
        foreach (var icon in evolutionIcons.Where(static icon => icon.Object.Active && IsOwned(icon.tableID)))
            icon.MarkAsOwned();
    }

    private void ShowIngredients(DRWeapon row)
    {
        // Looks backwards from the evolved weapon to an owned one that can become it. Where there
        // is none, as for a row that nothing evolves into, the two icons are left as they are.
        var first = Utils.Table.LoadAll<DRWeapon>().FirstOrDefault(other => other.CompositeResults.Contains(row.Id) && IsOwned(other.Id));
        if (first == null)
            return;
        ingredients[0].SetData(first);
        // The second is the first owned weapon among the partners that the first one names.
        ingredients[1].SetData(Utils.Table.Load<DRWeapon>(first.Compose.Find(IsOwned)));
    }

    private void ShowAccessory(DRWeapon row)
    {
        // Without a charm for this weapon the frame is hidden, and the pictures are not touched.
        var charm = ClientEntry.Global.GetWeaponAccessory(row.Id)?.Table;
        myaccessory.Object.Active = charm != null;
        if (charm == null)
            return;
        myaccessory.Picture = QualityFrame.Of(charm.Quality);
        accessoryIcon.Picture = Stage.Pictures.Find(charm.Icon);
    }

    private static bool IsOwned(int weaponId) => Battle.Instance.GetWeaponLevel(weaponId) >= 0;
}
