/*
 * Keeps the hero's attributes by origin in one table, to which Init gives base values from the
 * constants; Atk and Hp are worked out from it at each read, so they follow every change.
 */
using Gloamfield.Client.Util;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Battle.Actors;

/// <summary>How strong the hero is outside of battles: the sum of all that the player has gathered.</summary>
public sealed class HeroModel
{
    public AttributeTable Data { get; } = new();

    /// <summary>
    /// The rate is a fraction on top of one, and the cast drops decimals: 50 with 0.25 gives 62.
    /// </summary>
    public int Atk => (int)(GetData(ActorAttribute.Ap) * (1 + GetData(ActorAttribute.ApRate)));

    public int Hp => (int)(GetData(ActorAttribute.MaxHp) * (1 + GetData(ActorAttribute.MaxHpRate)));

    /// <summary>
    /// Writes under the Base origin only, and leaves both rates alone.
    /// </summary>
    public void Init()
    {
        Data.Set(ActorAttribute.Ap, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroAtk));
        Data.Set(ActorAttribute.MaxHp, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroHp));
        Data.Set(ActorAttribute.ApReduce, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroDef));
        Data.Set(ActorAttribute.EntityMoveSpeed, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroSpeed));
    }

    public float GetData(ActorAttribute attribute, AttriOriginType.Type origin = AttriOriginType.Type.All) => Data.Get(attribute, origin);
}
