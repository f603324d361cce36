namespace Gloamfield.Shared.Tables;

/// <summary>A step of a growth fund or a pass.</summary>
public interface ITieredStep
{
    int Id { get; }

    /// <summary>The fund or pass that it belongs to.</summary>
    int Type { get; }

    /// <summary>The level at which it is reached.</summary>
    int require { get; }

    Dictionary<int, int> FreePresents { get; }

    Dictionary<int, int> T1Presents { get; }

    Dictionary<int, int> T2Presents { get; }

    int FreeShopId { get; }

    int T1ShopId { get; }

    int T2ShopId { get; }
}
