namespace Gloamfield.Client.State;

/// <summary>
/// One piece of gear or one charm. When the server changes it, a new model takes its place; one that is made from a row alone is only
/// there to be looked at.
/// </summary>
public abstract class PieceModel(string uid, List<EquipEffState> effects)
{
    /// <summary>The server's name for it.</summary>
    public string uid { get; } = uid;

    public List<EquipEffState> allEquipEffs { get; } = effects;

    /// <summary>Ids of the effects that its quality has unlocked.</summary>
    public List<int> equipEffs { get; } = [.. effects.Where(static effect => effect.Vaild).Select(static effect => effect.EquipEffID)];

    public abstract int Atk { get; }

    public abstract int Hp { get; }

    /// <summary>The hero wears it.</summary>
    public abstract bool IsEquip { get; }

    /// <summary>A name for a piece that the server does not know.</summary>
    public static string GetUID() => Guid.NewGuid().ToString("N");
}
