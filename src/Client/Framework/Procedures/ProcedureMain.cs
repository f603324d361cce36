using Gloamfield.Client.Util;

namespace Gloamfield.Client.Framework;

/// <summary>Where battles begin and end.</summary>
public sealed class ProcedureMain : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMenu);
    }
}
