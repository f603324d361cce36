/*
 * Shows weapon level-ups in the battle HUD, one banner at a time. AddData only queues an entry;
 * CustomUpdate, driven with game seconds, takes the next one when nothing is shown and otherwise
 * counts the shown one down until Hide. The flag _showTips chooses between these two branches, so
 * Show and Hide have to change it together with the root's visibility.
 */
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Engine;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>Tells of weapons that have grown by themselves, one after another. It stands still while the game does.</summary>
public sealed class UIBattleWeaponLvUp : GameComponent
{
    private const float showTime = 1.5f;
    private const float PopSeconds = 0.5f;
    private const float LastStarAfter = 0.7f;

    public UiRect root = null!;
    public Label nameLabel = null!;
    public Image Icon = null!;
    public StarRoot NormalStartRoot = null!;
    public UiRect SuperStartRoot = null!;
    public Label evolvedLabel = null!;

    // The ground, by kind

    public SceneObject normalBackImg = null!;
    public SceneObject passiveBackImg = null!;
    public SceneObject superBackImg = null!;

    private readonly Queue<WeaponLvUpData> _dataList = new();
    private float _curTime;
    private bool _showTips;

    // The colours of the name

    public Color yellowColor { get; set; }

    public Color blueColor { get; set; }

    public Color redColor { get; set; }

    /// <param name="hero">The hero's, not the pet's.</param>
    public readonly record struct WeaponLvUpData(DRWeapon weapon, int level, bool hero);

    public void AddData(WeaponLvUpData data) => _dataList.Enqueue(data);

    /// <param name="seconds">Of game time.</param>
    public void CustomUpdate(float seconds)
    {
        // Showing and timing never share a call: the one that dequeues adds no time, and the one
        // that hides dequeues nothing. The root therefore stays hidden between two entries until
        // the next update.
        if (!_showTips)
        {
            if (_dataList.TryDequeue(out var next))
                Show(next);
            return;
        }

        _curTime += seconds;
        if (_curTime >= showTime)
            Hide();
    }

    protected override void OnWoken() => Hide();

    private void Show(in WeaponLvUpData data)
    {
        _showTips = true;
        root.Object.Active = true;
        // The same root serves each entry, so its scale is set back before the tween brings it to
        // 1.
        root.LocalScale = new(0.1f);
        AutoKillTweener(Stage.Tweens.Scale(root, 1, PopSeconds).Ease(Ease.OutElastic).InRealTime());
        nameLabel.SetText(data.hero ? Utils.StringKey.Battle.Hero_SkillUp : Utils.StringKey.Battle.Pet_SkillUp);
        Icon.Picture = Stage.Pictures.Find(data.weapon.Icon);

        var group = (WeaponGroupType)data.weapon.Type;
        var isEvolved = group is WeaponGroupType.Super or WeaponGroupType.PetSuper;
        nameLabel.Color = isEvolved ? redColor : group == WeaponGroupType.Passive ? blueColor : yellowColor;
        superBackImg.Active = SuperStartRoot.Object.Active = isEvolved;
        passiveBackImg.Active = group == WeaponGroupType.Passive;
        // Exactly one ground is on: a weapon has a single group, and the normal ground takes
        // whatever is neither evolved nor passive.
        normalBackImg.Active = !isEvolved && !passiveBackImg.Active;
        // Replaces the text set above. An evolved pet weapon keeps the pet's text.
        if (isEvolved && data.hero)
            nameLabel.SetText("Marquee_Evolution");
        evolvedLabel.SetText(data.weapon.Name);
        NormalStartRoot.Object.Active = !isEvolved;
        // Levels count from 0, so level 2 asks for 3 stars.
        if (!isEvolved)
            NormalStartRoot.SetLastStarPop(data.level + 1, LastStarAfter);
    }

    /// <summary>
    /// Clearing the time gives the next entry its full showTime.
    /// </summary>
    private void Hide()
    {
        (_curTime, _showTips) = (0, false);
        root.Object.Active = false;
    }
}
