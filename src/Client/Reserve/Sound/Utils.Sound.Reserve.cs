/*
 * Passes the loading music on to the sound service, and looks up an audio row's type by its key.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class Sound
    {
        public static void PlayLoadingBGM(string key) => ClientEntry.LogicSound.PlayLoadingBGM(key);

        public static void StopLoadingBGM() => ClientEntry.LogicSound.StopLoadingBGM();

        public static TableDefine.Audio.Type GetSoundType(string key)
        {
            var row = ClientEntry.LogicSound.GetAudioEventByAudioEventId(key);
            if (row == null)
                Debugger.LogError($"没有找到{key}对应音乐");
            // An unknown key is logged and still gives a result, the type whose value is 0.
            return (TableDefine.Audio.Type)(row?.Type ?? 0);
        }
    }
}
