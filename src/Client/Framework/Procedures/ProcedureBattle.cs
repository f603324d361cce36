namespace Gloamfield.Client.Framework;

/// <summary>A battle, which runs in its scene. The player sees it through the HUD.</summary>
public sealed class ProcedureBattle : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        OpenOwnScreen(Const.Path.PrefabUI.UIBattle);
    }
}
