using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>Opens, finds and closes screens by their names in <see cref="Const.Path.PrefabUI"/>.</summary>
    public static class UI
    {
        /// <summary>The battle's pop-up that is open; only one opens at a time.</summary>
        public static FightUIState fightUIState { get => ClientEntry.Run.FightUIState; set => ClientEntry.Run.FightUIState = value; }

        public enum FightUIState { Normal, SelectWeapon, PauseMenu, TurnTable, BuffInfo, TryWeapon, SuppressingFire, Guide }

        /// <summary>A pop-up of the battle opens: the fight stands still and its weapons fall silent.</summary>
        public static void HoldFight(FightUIState popUp)
        {
            fightUIState = popUp;
            Sound.StopWeaponSound();
            ClientEntry.Stage!.Clock.Pause();
        }

        /// <summary>The battle's pop-up has closed.</summary>
        public static void ResumeFight()
        {
            fightUIState = FightUIState.Normal;
            Sound.ResumeWeaponSound();
            ClientEntry.Stage!.Clock.Resume();
        }

        /// <param name="userData">What the screen shows, of the class that it asks for.</param>
        public static void OpenUI(string name, object? userData = null, string groupName = Definition.UI.GroupName.Normal) =>
            ClientEntry.UIDisplay.OpenUI(name, userData, groupName);

        public static bool IsOpen(string name) => FindUI(name) != null;

        /// <summary>The screen, if it is open.</summary>
        public static LogicUIBase? FindUI(string name) => ClientEntry.UIDisplay.FindUI(name);

        public static void DeleteUI(string name) => FindUI(name)?.CloseSelf();

        public static void CloseAll() => ClientEntry.UIDisplay.CloseAll();

        /// <summary>Asks the player something.</summary>
        /// <param name="okLabel">"OK" unless given, as "Cancel" for the other button.</param>
        /// <param name="language">The texts are keys.</param>
        public static void OpenMsgBox(
            string title, string content, Action? ok, Action? cancel,
            string? okLabel, string? cancelLabel, bool language, bool isAds = false) =>
            OpenMsgBox(new UIParameter.UIMessageBox
            {
                title = title, content = content, OnOkEvent = ok, OnCancelEvent = cancel, okLabel = okLabel, cancelLabel = cancelLabel,
                language = language, isAds = isAds,
            });

        public static void OpenMsgBox(
            string title, string content, Action? ok, Action? cancel, bool onlyOk, bool language, bool isAds = false) =>
            OpenMsgBox(new UIParameter.UIMessageBox
            {
                title = title, content = content, OnOkEvent = ok, OnCancelEvent = cancel, onlyOK = onlyOk,
                language = language, isAds = isAds,
            });

        public static void OpenMsgBox(string title, string content, Action? ok, bool language, Action? cancel) =>
            OpenMsgBox(title, content, ok, cancel, onlyOk: false, language);

        public static void OpenMsgBox(string content, Action? ok, Action? cancel) =>
            OpenMsgBox("", content, ok, cancel, onlyOk: false, language: true);

        /// <summary>Tells the player something in passing.</summary>
        /// <param name="language">The content is a key.</param>
        public static void OpenUITips(string content, bool language = true) =>
            ClientEntry.UIDisplay.ShowTip(new UIParameter.UITips { content = content, language = language });

        /// <summary>A copy of a template in its place below a part of a screen.</summary>
        public static SceneObject InstantiateUI(Template template, SceneObject parent) => template.Create(parent);

        public static void OpenMsgBox(UIParameter.UIMessageBox question) =>
            OpenUI(Const.Path.PrefabUI.UIMessageBox, question, Definition.UI.GroupName.Top);
    }
}
