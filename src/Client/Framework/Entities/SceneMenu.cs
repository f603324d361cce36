/*
 * Starts the title music whenever the scene is shown, once the base class has done its part.
 */
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Framework;

/// <summary>The scene behind the title.</summary>
public sealed class SceneMenu : LogicSceneBase<SceneMenu>
{
    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        PlayBgm((int)AudioIDType.BeginMenuBgm);
    }
}
