namespace Gloamfield.Client.Screens.Hub;

/// <summary>A level as a small island: its place, its boss, some of its crowd, and the hero who is going there.</summary>
public sealed class LevelIsland : Component
{
    public Image place = null!;
    public Image levelicon = null!;
    public List<SceneObject> crowd = null!;
    public Figure hero = null!;

    public void Show(DRLevel level, bool withHero)
    {
        place.Picture = Stage.Pictures.Find($"places/{PlaceOf(level)}");
        levelicon.Picture = Stage.Pictures.Find(level.Icon);
        var monsters = CrowdOf(level).Take(crowd.Count).ToList();
        for (var i = 0; i < crowd.Count; i++)
        {
            crowd[i].Active = i < monsters.Count;
            if (crowd[i].Active)
                crowd[i].Find("critter")!.Get<Image>()!.Picture = Stage.Pictures.Find(monsters[i]);
        }

        hero.Object.Active = withHero;
        if (!withHero)
            return;
        hero.ShowOwnHero();
        LoadingRoad.Expect(level);
    }

    /// <summary>Its name, after its number if it is a main level.</summary>
    public static string NameOf(DRLevel level)
    {
        var name = Utils.Text.GetLanguageText(level.Name);
        return level.Type == (int)TableDefine.Level.LevelType.Normal ? $"{level.Id}. {name}" : name;
    }

    /// <summary>Where it is fought, as pictures name it. Wherever in a place a level begins, it is the same.</summary>
    public static string PlaceOf(DRLevel level) => Path.GetFileName(level.Res.FirstOrDefault())?.Replace("East", "") switch
    {
        "PumpkinHollow" => "hollow",
        "NightOrchard" => "orchard",
        "FrozenBrook" => "brook",
        "OldMill" => "mill",
        "PetIsland" => "island",
        _ => "field",
    };

    /// <summary>Large pictures of its plain monsters, in the order in which they come.</summary>
    public static IEnumerable<string> CrowdOf(DRLevel level) => level.EnemyWaves
        .SelectMany(static wave => Utils.Table.Load<DRWaves>(wave)?.NormalEnemyGroup ?? [])
        .Select(static group => Utils.Table.Load<DREnemy>(EntryText.ReadBracketed(group)[0])?.Icon ?? "")
        .Select(static icon => icon.Replace("monsters/", "monsters/large/"))
        .Where(ClientEntry.Stage!.Pictures.Has).Distinct();
}
