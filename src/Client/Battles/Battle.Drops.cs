using Gloamfield.Client.Battles.Drops;

namespace Gloamfield.Client.Battles;

// What falls to the ground.
public sealed partial class Battle
{
    private const float WidestScatter = 1.5f;
    private const float ScatterPerPiece = 0.25f;

    private readonly List<DropInfo> _dropped = []; // of the roll that is being laid out

    /// <summary>Rolls drop rows and scatters what they give.</summary>
    /// <param name="times">Lays out the same things so often.</param>
    public void DropItem(List<int> dropIds, Vector2 position, BattleDropType dropType, int times = 1)
    {
        _dropped.Clear();
        ClientEntry.Global.ProcessDropList(dropIds, _dropped);
        for (; times > 0; times--)
            DropItem(_dropped, position, dropType);
    }

    /// <summary>Rolls one drop row and scatters what it gives.</summary>
    public void RollDrop(int dropId, Vector2 position, BattleDropType dropType)
    {
        _dropped.Clear();
        ClientEntry.Global.ProcessDropData(dropId, _dropped);
        DropItem(_dropped, position, dropType);
    }

    /// <summary>Lays out things: the first one at the position, the others more and more around it.</summary>
    public void DropItem(List<DropInfo> things, Vector2 position, BattleDropType dropType)
    {
        if (GM_DropModifyValue < 100 && !Utils.Probability(GM_DropModifyValue, 100))
            return;
        for (var kind = 0; kind < things.Count; kind++)
        {
            for (var piece = 0; piece < things[kind].count; piece++)
            {
                var radius = MathF.Min(WidestScatter, kind + ScatterPerPiece * piece);
                AddDrop(new DropParam(things[kind].type, Utils.RandomCirclePos(radius, position), dropType));
            }
        }
    }

    /// <summary>Lays out one item.</summary>
    /// <param name="param">A value of its own, such as an amount of gold; 0 for the item's.</param>
    public void DropItem(int itemId, Vector2 position, BattleDropType dropType, int param = 0)
    {
        if (itemId > 0)
            AddDrop(new DropParam(itemId, position, dropType, param));
    }

    /// <summary>What a broken crate holds.</summary>
    public void BoxDropItem(int dropId, Vector2 position) => RollDrop(dropId, position, BattleDropType.Broken);

    public void AddDrop(DropParam drop) => dropItemMng.AddDrop(drop);

    public void DeleteDrop(SceneObject drop) => dropItemMng.DeleteDrop(drop);

    public void AddDropItemArrow(Transform drop) => OnDropItemArrowAddEvent?.Invoke(drop);

    /// <summary>One of the drops that the field grows by itself is gone.</summary>
    public void SubDropItemCount() => enemiesSpawn.SubNatureItemAmount();
}
