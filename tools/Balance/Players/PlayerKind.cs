namespace Gloamfield.Balance;

/// <summary>How somebody plays a battle. They all learn alike.</summary>
internal enum PlayerKind
{
    /// <summary>Keeps out of what is near and out of what is marked.</summary>
    Plain,

    /// <summary>Plans a second ahead.</summary>
    Careful,

    /// <summary>Walks in circles and heeds no warning.</summary>
    Beginner,

    /// <summary>Chooses weapons and does nothing else.</summary>
    Still,
}
