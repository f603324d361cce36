namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIBuffInfo
        {
            public List<DRLeveBuff> buffList = [];

            /// <summary>Nobody has asked for them: what the player has read before leaves by itself.</summary>
            public bool isReminder;

            /// <summary>The player has read them.</summary>
            public Action? closeEvent;
        }

        public class UIMarquee
        {
            public TableDefine.MarqueeType Type;

            /// <summary>1 for the chest of a boss.</summary>
            public int MonsterType;
        }

        public class UICheckWeaponInfo
        {
            public List<DRWeapon> weaponlist = [];

            /// <summary>They are the skill of a pet that does not fight.</summary>
            public bool isFuncPet;
        }
    }
}
