using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The title with all levels of the story: a click leads into the fight. An unfinished battle can be gone on with.</summary>
public sealed class UIMenu : UIDisplay
{
    public SceneObject Levels = null!;
    public Template LevelCard = null!;

    protected internal override void OnClickBackGround() { }

    protected override void PlayOpenSound() { }

    protected override void OnInitDisplay()
    {
        foreach (var level in Utils.Game.GetLevelTables(LevelType.Normal))
            LevelCard.Create<LevelCard>(Levels).SetData(level);
        if (ClientEntry.Global.HasFightData && Utils.Table.Load<DRLevel>(ClientEntry.Global.fightData.LevelID) is { } unfinished)
            Utils.UI.OpenMsgBox(Utils.StringKey.IsContinueFightMsg, ok: () => Utils.Game.ContinueFight(unfinished.Id), cancel: ClientEntry.Global.ClearFightData);
    }
}
