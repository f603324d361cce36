/*
 * Turns a weapon row into a filled card and reports when it is pressed. SetData looks up the level
 * the hero has of it, from which description, tags, side and stars follow, and ShowPartners then
 * marks the weapons it combines with. The press handler is attached once and reads the current row
 * and callback, so a card can be filled again and again without subscribing anew.
 */
using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Battle.Choice;

using Battle = Gloamfield.Client.Battle.Battle;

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

    private Action<DRWeapon>? _selectCallBack;

    public DRWeapon? table { get; private set; }

    /// <param name="owned">The slots that show what the hero has: partners of what is offered pulse there.</param>
    public void SetData(DRWeapon row, List<WeaponIcon> owned, Action<DRWeapon> callback)
    {
        table = row;
        _selectCallBack = callback;
        // Below 0 the hero does not have it; owned levels start at 0.
        var level = Battle.Instance.GetWeaponLevel(row.Id);
        var group = (WeaponGroupType)row.Type;

        NameLabel.SetText(row.Name);
        // Describes the level the pick leads to: a new weapon at -1 reads entry 0, one at level 2
        // reads entry 3. Past the end the last entry stays.
        DescLabel.SetText(row.Desc.Count > 0 ? row.Desc[Math.Min(level + 1, row.Desc.Count - 1)] : "");
        Icon.Picture = Stage.Pictures.Find(row.Icon);
        ShowNews(row, isNew: level < 0);

        normalImg.Active = group == WeaponGroupType.Normal && level >= 0;
        newImg.Active = group == WeaponGroupType.Normal && level < 0;
        passiveImg.Active = group == WeaponGroupType.Passive;
        superImg.Active = group == WeaponGroupType.Super;
        GroupLabel.SetText(group switch
        {
            WeaponGroupType.Passive => "Choice_Passive",
            WeaponGroupType.Super => "Choice_Super",
            _ => "Choice_Weapon",
        });
        NormalStar.Object.Active = group != WeaponGroupType.Super;
        SuperStar.Active = group == WeaponGroupType.Super;
        // One for counting from 0 and one for the level on offer: a new weapon shows 1 star, one
        // at level 2 shows 4.
        if (NormalStar.Object.Active)
            NormalStar.SetStar(level + 2, animTip: true);
        ShowPartners(row, owned);
    }

    protected override void OnWoken() => Button.Clicked += () =>
    {
        if (table != null)
            _selectCallBack?.Invoke(table);
    };

    private void ShowNews(DRWeapon row, bool isNew)
    {
        // Decides between two tags that never show together: a new Guardian is recommended in
        // level 2 but merely tagged as new in level 3.
        var isForBeginners = Battle.Instance.Level.Id <= LastGuidedLevel && (WeaponType)row.WeaponType is WeaponType.DissolutionField or WeaponType.Guardian;
        newTag.Active = isNew && !isForBeginners;
        RecommendLabel.Active = isNew && isForBeginners;
    }

    private void ShowPartners(DRWeapon row, List<WeaponIcon> owned)
    {
        // Looks both ways, as either row may be the one that names the other in Compose.
        var partners = Utils.Table.LoadAll<DRWeapon>()
            .Where(other => (row.Compose.Contains(other.Id) || other.Compose.Contains(row.Id))
                && Battle.Instance.WeaponOffers.Appears(other))
            .ToList();
        evolutionObj.Active = partners.Count > 0;
        for (var i = 0; i < evolutionIcons.Count; i++)
        {
            evolutionIcons[i].Object.Active = i < partners.Count;
            if (i < partners.Count)
                evolutionIcons[i].SetData(partners[i]);
        }

        // Only switches on: the cards share these slots, and one must not undo the mark of
        // another.
        foreach (var icon in owned)
        {
            if (partners.Contains(icon.table!))
                icon.SetScaleTip(true);
        }

        // Active is asked first, since a hidden icon was not given a new row and may still hold an
        // earlier tableID.
        foreach (var icon in evolutionIcons)
            icon.SetScaleTip(icon.Object.Active && Battle.Instance.GetWeaponLevel(icon.tableID) >= 0);
    }
}
