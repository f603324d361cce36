/*
 * Passes loading music on to ClientEntry.LogicSound and looks up the type of a sound by its key.
 */
namespace Gloamfield.Reserve.Sound;

public static class LoadingMusic
{
    extension(Utils.Sound)
    {
        public static void PlayLoadingBGM(string key) => ClientEntry.LogicSound.PlayLoadingBGM(key);

        public static void StopLoadingBGM() => ClientEntry.LogicSound.StopLoadingBGM();

        public static TableDefine.Audio.Type GetSoundType(string key)
        {
            var row = ClientEntry.LogicSound.GetAudioEventByAudioEventId(key);
            if (row == null)
                Utils.Debugger.LogError($"没有找到{key}对应音乐 (there is no such music)");
            // A key without a row is logged and gives the enum's value 0, not an exception.
            return (TableDefine.Audio.Type)(row?.Type ?? 0);
        }
    }
}
