namespace Gloamfield.Reserve.Field;

public static class MainSceneShortcut
{
    /// <summary>Goes straight into the chosen level. The server hears nothing of it: it costs nothing and brings nothing.</summary>
    public static bool EnterBattle(this SceneMain scene)
    {
        if (!scene.IsShown || Utils.Table.Load<DRLevel>(ClientEntry.Global.Levelid) is not { } level)
            return false;

        Utils.TryGC();
        Utils.Game.EnterLevel(level);
        ClientEntry.Global.Save();
        return true;
    }
}
