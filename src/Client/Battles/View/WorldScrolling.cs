namespace Gloamfield.Client.Battles.View;

/// <summary>
/// Ground without end from a few pieces: those that the hero has left behind are laid out again ahead of him. The pieces are
/// <see cref="TerrainTile"/>s below this object, which lie around the cell (0, 0) when a battle begins.
/// </summary>
public sealed class WorldScrolling : Component
{
    private const int StepsBetweenLooks = 10;

    public WorldType CurWorldType = WorldType.Both;

    // The size of a cell

    public float tileSizeX = 20;
    public float tileSizeY = 20;

    // How many different pieces there are

    public int terrainTileHorizontalCount = 4;
    public int terrainTileVerticalCount = 4;

    // How many cells around the hero are covered

    public int fieldOfVisionWidth = 4;
    public int fieldOfVisionHeight = 4;

    private Transform?[,] _terrainTiles = new Transform?[0, 0];
    private Transform? _playerTransfrom;
    private (int X, int Y) _currentTilePosition;

    /// <summary>The directions in which the ground goes on.</summary>
    public enum WorldType { Both, Vertical, Horizontal }

    public void SetPlayer(Transform player) => _playerTransfrom = player;

    public void Add(Transform tile, int x, int y) => _terrainTiles[x, y] = tile;

    /// <summary>The column or the row of the piece that covers a cell.</summary>
    public int CalculatePositionOnAxis(int cell, bool horizontal)
    {
        var count = horizontal ? terrainTileHorizontalCount : terrainTileVerticalCount;
        return (cell % count + count) % count;
    }

    public Vector2 CalculatTilePosition(int x, int y) => new(tileSizeX * x, tileSizeY * y);

    protected override void OnWoken() => _terrainTiles = new Transform?[terrainTileHorizontalCount, terrainTileVerticalCount];

    protected override void OnUpdated(float seconds)
    {
        if (_playerTransfrom == null || Stage.Clock.StepCount % StepsBetweenLooks != 0)
            return;
        var player = _playerTransfrom.Position;
        var cell = (CellAt(player.X / tileSizeX), CellAt(player.Y / tileSizeY));
        if (cell == _currentTilePosition)
            return;
        _currentTilePosition = cell;
        UpdateTilesOnScreen();
    }

    private void UpdateTilesOnScreen()
    {
        var (width, height) = (fieldOfVisionWidth / 2, fieldOfVisionHeight / 2);
        for (var x = _currentTilePosition.X - width; x < _currentTilePosition.X + Math.Max(width, 1); x++)
        {
            for (var y = _currentTilePosition.Y - height; y < _currentTilePosition.Y + Math.Max(height, 1); y++)
                Place(x, y);
        }
    }

    private void Place(int x, int y)
    {
        if (_terrainTiles[CalculatePositionOnAxis(x, horizontal: true), CalculatePositionOnAxis(y, horizontal: false)] is { } tile)
            tile.Position = CalculatTilePosition(CurWorldType == WorldType.Vertical ? 0 : x, CurWorldType == WorldType.Horizontal ? 0 : y);
    }

    private static int CellAt(float cells) => (int)cells - (cells < 0 ? 1 : 0);
}
