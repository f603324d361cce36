namespace Gloamfield.Client.Battles.Actors;

// What kills and food bring the hero.
public sealed partial class Hero
{
    private const int DevourerItem = 206001;
    private const int PredatorItem = 204002;

    private readonly int[] _monsterKill = new int[4];
    private readonly List<int> _tempItemList = [];

    /// <summary>An enemy was killed by the hero or by a bomb.</summary>
    public void KillEnemy(int killCount, Vector2 position, ActorType type)
    {
        KillEnemyEquipEff(type, position);
        if (_killRecoveryHp > 0)
            RecoveryHp((int)(_killRecoveryHp * MaxHp));
        if (CountsUp(0, ActorAttribute.MonsterHunter))
            Drop(RandomItem(ItemType.RandomEquip, Quality.White), position);
        if (CountsUp(1, ActorAttribute.MonsterDevourer))
            Drop(DevourerItem, position);
        if (CountsUp(2, ActorAttribute.MonsterPredator))
            Drop(PredatorItem, position);
        if (CountsUp(3, ActorAttribute.MonsterResearcher))
            Drop(RandomItem(ItemType.EquipmentDrawing, null), position);
    }

    /// <summary>What food of so many percent heals.</summary>
    public int BottleHpValue(int percent) => (int)MathF.Ceiling((HpRecoverValue + percent / 100f * MaxHp) * (1 + HpRecoverPercent));

    /// <summary>Health that food gives on top.</summary>
    public float HpRecoverValue => Total(ActorAttribute.HpRecoverValue_Meat);

    /// <summary>The share by which food heals more.</summary>
    public float HpRecoverPercent => Total(ActorAttribute.HpRecoverPercent_Meat);

    /// <summary>Every so many kills; never for an attribute below 1.</summary>
    private bool CountsUp(int counter, ActorAttribute attribute)
    {
        var kills = (int)GetData(attribute);
        if (kills < 1 || ++_monsterKill[counter] < kills)
            return false;
        _monsterKill[counter] = 0;
        return true;
    }

    private static void Drop(int itemId, Vector2 position) => Battle.Instance.DropItem(itemId, position, BattleDropType.Enemy);

    /// <summary>Any item of a kind, 0 when there is none.</summary>
    private int RandomItem(ItemType type, Quality? quality)
    {
        _tempItemList.Clear();
        foreach (var item in Utils.Table.LoadAll<DRItem>())
        {
            if (item.Type == (int)type && (quality == null || item.Quality == (int)quality))
                _tempItemList.Add(item.Id);
        }

        return Utils.RandomList(_tempItemList);
    }
}
