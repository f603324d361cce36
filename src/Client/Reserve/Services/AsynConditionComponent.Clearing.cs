namespace Gloamfield.Client.Framework;

public sealed partial class AsynConditionComponent
{
    /// <summary>Drops the first set that an owner waits for, without its action.</summary>
    public void ForceClearCondition(object callbackOwner) => _sets.Remove(_sets.Find(set => set.Owner == callbackOwner)!);
}
