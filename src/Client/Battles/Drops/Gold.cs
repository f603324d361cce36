using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>Coins: one, a few or many. When the battle is lost, those nearby still come along by themselves.</summary>
public sealed class Gold : DropBase
{
    private const float ComesAlongWithin = 20;

    /// <summary>From the smallest to the largest amount.</summary>
    public List<SceneObject> typeObjs = null!;

    public int Amount { get; private set; }

    /// <summary>Which of the looks is shown.</summary>
    public int Look => Amount switch
    {
        < 16 => 0,
        < 46 => 1,
        _ => 2,
    };

    public override bool ComesAlong => base.ComesAlong || Battle.Instance is { Settlement: true, controlHero: { } hero }
        && Vector2.Distance(hero.WPosition, TF.Position) <= ComesAlongWithin;

    public override (int Item, int Count) Harvest => (Const.GoldID, Battle.Instance.GoldWorth(Amount));

    protected override void Init()
    {
        Amount = Param >= 1 ? Param : table.Value;
        for (var i = 0; i < typeObjs.Count; i++)
            typeObjs[i].Active = i == Look;
    }

    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.PickItem);
        Battle.Instance.PickGold(Amount);
    }
}
