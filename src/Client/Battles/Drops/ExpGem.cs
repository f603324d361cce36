/*
 * Takes a gem's worth and picture from its table row in Init, and hands that worth to the battle
 * when the gem is picked up.
 */
using Gloamfield.Engine.Graphics;
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>Experience, in four sizes.</summary>
public sealed class ExpGem : DropBase
{
    public Sprite icon = null!;

    public List<Picture> IconList { get; set; } = [];

    public int Exp { get; private set; }

    protected override bool LiesStill => true;

    protected override void Init()
    {
        // Indexes count from 0: with four pictures 3 still fits, while 4 is logged and sets
        // nothing.
        if (table.ImgIndex >= IconList.Count)
        {
            Utils.Debugger.LogError($"经验宝石错误 -> {table.ImgIndex} (there is no gem of this number)");
            return;
        }

        Exp = table.Value;
        icon.Picture = IconList[table.ImgIndex];
    }

    protected override void ProcessEvent()
    {
        Utils.Sound.PlaySound(AudioIDType.PickExp);
        Battle.Instance.PickExpGem(Exp);
    }
}
