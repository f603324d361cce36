namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIEquipInfor
        {
            /// <summary>Needed unless a list is shown.</summary>
            public EquipModel? model;

            /// <summary>What can be done with it.</summary>
            public TableDefine.EquipOnClickType Type = TableDefine.EquipOnClickType.None;

            /// <summary>It has been put on or taken off.</summary>
            public Action? UnloadAndWear;

            /// <summary>The player wants to buy it.</summary>
            public Action? ShowBtnAction;

            /// <summary>Several to look at, one after another.</summary>
            public List<DREquipment> EquipList = [];

            /// <summary>Its price.</summary>
            public int Count;

            /// <summary>Of the price: 3 diamonds, 4 gold.</summary>
            public int currencyType = -1;

            /// <summary>For gear that the player owns.</summary>
            public static UIEquipInfor Owned(EquipModel piece) =>
                new() { model = piece, Type = piece.IsEquip ? TableDefine.EquipOnClickType.Unload : TableDefine.EquipOnClickType.Wear };
        }

        public class UIItemBoxOptional
        {
            public required DRItem table;
        }
    }
}
