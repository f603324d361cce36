namespace Gloamfield.Client.Framework;

/// <summary>Where battles begin and end. A new player is told the story first.</summary>
public sealed class ProcedureMain : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        var tellsStory = !ClientEntry.Global.beginPlot;
        OpenOwnScreen(tellsStory ? Const.Path.PrefabUI.UIBeginingPlot : Const.Path.PrefabUI.UIMain);
    }
}
