/*
 * Runs the base class's own showing step first, then calls RegisterUpdate on the global service
 * and starts the main screen's music.
 */
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Framework;

/// <summary>The scene behind the main screen.</summary>
public sealed class SceneMain : LogicSceneBase<SceneMain>
{
    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        ClientEntry.Global.RegisterUpdate();
        PlayBgm((int)AudioIDType.MainSceneBgm);
    }
}
