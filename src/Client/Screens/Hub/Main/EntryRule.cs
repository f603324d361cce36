using Gloamfield.Client.Util;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// What a feature knows about its way in from the main screen. It lies in the feature's folder and is found by itself. A screen that
/// takes no parameter, never ends and is there whenever its gate is open needs none.
/// </summary>
public abstract class EntryRule
{
    /// <summary>The screen that the main screen names, from <see cref="Const.Path.PrefabUI"/>.</summary>
    public abstract string Screen { get; }

    /// <summary>Asked besides the gate.</summary>
    public virtual bool IsShown => true;

    /// <summary>What its countdown runs to, on the server's clock; 0 for none.</summary>
    public virtual long EndTime => 0;

    public virtual void Open(UIMain main) => Utils.UI.OpenUI(Screen);
}
