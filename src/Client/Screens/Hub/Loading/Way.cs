namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// Where a fight is, who waits there and who runs there, as pictures and puppets are named. The game remembers the last way: its next
/// start begins with it, long before anything is known of the player.
/// </summary>
public sealed record Way(string Place, string Boss, string Hero, Grip Grip, string Pet, string[] Crowd)
{
    /// <summary>To the first fight of all.</summary>
    public static readonly Way First = new("field", "bosses/t-rex", "Pip", Grip.Bat, "",
        ["monsters/large/garlic", "monsters/large/mushroom", "monsters/large/tomato"]);

    public static Way To(DRLevel fight)
    {
        var global = ClientEntry.Global;
        var companion = global.GetPetBattle() is { } pet ? global.GetPetGuise(pet) : null;
        return new Way(LevelIsland.PlaceOf(fight), fight.Icon, global.GetBattleRole().Model,
            Grip.Of(global.GetWearPartEquipData(TableDefine.EquipPart.Weapon)?.Table),
            companion == null ? "" : Figure.LargePet(companion.Icon), [.. LevelIsland.CrowdOf(fight)]);
    }

    /// <summary>The last way that was shown; at the very first start the one to the first fight.</summary>
    public static Way Last(SettingStore settings) =>
        settings.GetString(nameof(Const.LocalSettingKey.NextFight)).Split(' ') is
            [var place, var boss, var hero, var moves, var hand, var skin, var pet, .. var crowd]
            ? new Way(place, boss, hero, new Grip(moves, hand, skin), pet, crowd)
            : First;

    public void Remember()
    {
        var way = string.Join(' ', [Place, Boss, Hero, Grip.Moves, Grip.Hand, Grip.Skin, Pet, .. Crowd]);
        if (Utils.Setting.GetString(Const.LocalSettingKey.NextFight, "") == way)
            return;
        Utils.Setting.SetString(Const.LocalSettingKey.NextFight, way);
        Utils.Setting.Save();
    }
}
