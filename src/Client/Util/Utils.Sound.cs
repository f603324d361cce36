using Gloamfield.Engine.Sound;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>Sounds by their table ids.</summary>
    public static class Sound
    {
        public static SoundHandle PlaySound(TableDefine.Audio.AudioIDType id) => PlaySound((int)id);

        public static SoundHandle PlaySound(int id, bool soundLoop = false) => ClientEntry.LogicSound.Play(id, soundLoop);

        public static SoundHandle PlayVoice(int id) => PlaySound(id);

        public static void StopSound(SoundHandle handle) => ClientEntry.LogicSound.Stop(handle);

        /// <summary>A window covers the fight: its weapons fall silent.</summary>
        public static void StopWeaponSound() => ClientEntry.LogicSound.SetWeaponSound(mute: true);

        /// <summary>They are heard again, unless the player wants no sounds.</summary>
        public static void ResumeWeaponSound() => ClientEntry.LogicSound.SetWeaponSound(mute: false);
    }
}
