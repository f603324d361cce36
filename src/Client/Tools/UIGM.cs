using System.Globalization;
using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Tools;

/// <summary>The testers' panel: it fills the account and bends the running battle, which waits meanwhile.</summary>
public sealed partial class UIGM : UIDisplay
{
    // The panel's tips are keys, like all others.
    private const string NoPermission = "没有权限使用!";
    private const string OnlyInBattle = "仅可在战斗中使用!";
    private const string Sent = "已发送!";
    private const string Added = "添加成功!";
    private const string NoNumber = "格式错误";
    private const string Unknown = "GM_Unknown";

    public TabBar tabs = null!;

    /// <summary>One for each tab.</summary>
    public List<Column> pages = null!;

    private bool _hasPaused;

    private enum Page { Account, Battle, Weapons }

    public static bool IsPermitted => StandaloneGame.Instance is { GM: true };

    protected internal override void OnClickBackGround()
    {
        if (weaponPage.Active)
            weaponPage.Active = false;
        else
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        if (!IsPermitted)
        {
            Tip(NoPermission);
            CloseSelf();
            return;
        }

        ShowPage((int)(Battle.IsValid() ? Page.Battle : Page.Account));
        tabs.Changed += ShowPage;
        InitAccount();
        InitBattle();
        InitWeapons();
        if (!Battle.IsValid() || Stage.Clock.Scale == 0)
            return;
        _hasPaused = true;
        Utils.Sound.StopWeaponSound();
        Stage.Clock.Pause();
    }

    protected override void OnDestoryDisplay()
    {
        if (!_hasPaused)
            return;
        Utils.Sound.ResumeWeaponSound();
        Stage.Clock.Resume();
    }

    private static void Tip(string key, params object[] args) =>
        Utils.UI.OpenUITips(Utils.Text.GetLanguageText(key, args), language: false);

    /// <summary>The whole number in a field. An empty field gives none without a word.</summary>
    private static int? Read(TextInput input)
    {
        if (int.TryParse(input.Value, CultureInfo.InvariantCulture, out var number))
            return number;
        if (!string.IsNullOrWhiteSpace(input.Value))
            Tip(NoNumber, input.Value);
        return null;
    }

    /// <summary>The number in a field, if it is an id of a table.</summary>
    private static int? ReadId(TextInput input, Func<int, object?> find)
    {
        if (Read(input) is not { } id)
            return null;
        if (find(id) != null)
            return id;
        Tip(Unknown, id);
        return null;
    }

    private void ShowPage(int index)
    {
        tabs.Chosen = index;
        pages.ForEach(page => page.Object.Active = page == pages[index]);
    }
}
