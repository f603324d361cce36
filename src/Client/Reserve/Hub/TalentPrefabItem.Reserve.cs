using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Growth;

public sealed partial class TalentPrefabItem
{
    /// <summary>The first step whose key talent has the number that the key track has reached, or 0.</summary>
    public static int GetKeyID() => Utils.Table.LoadAll<DREvolved>().FirstOrDefault(static row => row.KeyEVO == Special)?.Id ?? 0;
}
