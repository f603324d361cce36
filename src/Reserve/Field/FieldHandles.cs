using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Reserve.Field;

/// <summary>Ways to handle the things of a battle that no weapon, enemy or screen needs so far.</summary>
public static class FieldHandles
{
    private const string Outline = "circle";

    /// <summary>Leaves the battle for a scene with nothing in it.</summary>
    public static void ChangeNullScene(this Battle _)
    {
        ProcedureLoadingView.Instance.Reset();
        LogicProcedureBase.SetSceneData(Const.Path.ArtScene.SceneNull, Const.Path.LogicScene.SceneNull, typeof(ProcedureNull));
        ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
    }

    /// <summary>Shows it there, until somebody takes it away.</summary>
    public static void SimpleSetPos(this Effect effect, Vector2 position, bool local)
    {
        effect.SetEffect(position, autoReturn: false);
        if (local)
            effect.Transform.LocalPosition = position;
    }

    public static void SetDestoryTime(this Effect effect, float seconds) => effect.destroyTime = seconds;

    /// <summary>What the buffs that strengthen add to an attribute.</summary>
    public static float GetUpData(this Buff buffs, ActorAttribute attribute) =>
        buffs.Buffs.Where(buff => buff.Attribute == attribute).Sum(static buff => MathF.Max(0, buff.Amount));

    /// <summary>What those that weaken take from it.</summary>
    public static float GetDownData(this Buff buffs, ActorAttribute attribute) => buffs.GetUpData(attribute) - buffs.GetBuffData(attribute);

    /// <summary>Ends one of its buffs before its time.</summary>
    public static void DeleteBuff(this ActorBase actor, BuffData buff) => actor.buff.DeleteBuffData(buff);

    extension(Buff)
    {
        /// <summary>It hurts again and again, and more with each that is added.</summary>
        public static bool IsOverlayBuff(DRBuff row) => Buff.IsDmgBuff(row);
    }

    public static void InitEquipData(this HeroModel hero) => hero.EquipUpdate();

    public static void InitAccessoryData(this HeroModel hero) => hero.AccessoryUpdate();

    public static void SetLocalPosition(this BaseWeaponEntity shot, Vector2 position) => shot.Transform.LocalPosition = position;

    /// <summary>The weapon that the hero fights with, or what it has evolved into.</summary>
    /// <param name="normal">False when it is the evolved one.</param>
    public static BaseWeapon? GetWeapon(this EquipWeaponsControler weapons, int id, out bool normal)
    {
        var evolved = Utils.Table.Load<DRWeapon>(id)?.CompositeResults.FirstOrDefault();
        var found = weapons.equWeapons.Find(weapon => weapon.IsEquip && (weapon.ID == id || weapon.ID == evolved));
        normal = found == null || found.ID == id;
        return found;
    }

    /// <summary>Paints a range red on the ground, in the place of the last one, for whoever tunes it.</summary>
    public static SceneObject ToDrawCircleSolid(this RangeDetect detector, Vector2 center, float radius)
    {
        detector.Object.Children.FirstOrDefault(static child => child.Name == Outline)?.DestroyNow();
        var circle = new SceneObject(detector.Stage, Outline, detector.Object);
        circle.Add(new Shape { Fill = new Color(255, 0, 0) });
        (circle.Transform.Position, circle.Transform.LocalScale) = (center, new Vector2(2 * radius));
        return circle;
    }

    /// <summary>For a tester's button: the turntable of a weapon chest, without the chest.</summary>
    public static void TestOnClickBtn(this UIBattle _)
    {
        if (Utils.UI.fightUIState == Utils.UI.FightUIState.Normal)
            Battle.OpenTableTableBox(MarqueeType.Skill, BattleDropType.Elite);
    }
}
