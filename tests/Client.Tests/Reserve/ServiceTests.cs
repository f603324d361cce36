/*
 * Tests the reserve's services for storage, saves, constants, asset loading and pooling. The
 * services come from ClientEntry, a factory or the client, and the templates from the base class's
 * Write and Make. Loaders are expected to call back before they return, as the asserts follow
 * without a step of the stage.
 */
using Gloamfield.Reserve;
using Gloamfield.Reserve.Files;
using Gloamfield.Reserve.Services;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class ServiceTests : TrialStage
{
    /// <summary>
    /// The second and third rows enter one folder and climb two, and a backslash has to count as a
    /// separator on any system. The last is rooted, so simply joining it to the folder would drop
    /// the folder.
    /// </summary>
    [Theory]
    [InlineData("../beside")]
    [InlineData("a/../../beside")]
    [InlineData("a\\..\\..\\beside")]
    [InlineData("/etc/passwd")]
    public void No_path_leads_out_of_a_storage(string path) =>
        Assert.Throws<ArgumentException>(() => FactoryStorage.createStorage("shelf", Folder).Exists(path));

    [Fact]
    public void A_storage_makes_and_clears_its_folders()
    {
        var storage = FactoryStorage.createStorage("shelf", Folder);

        // WriteAllText makes no folders, so a and a/b have to exist by the time the path is
        // returned.
        File.WriteAllText(storage.GetUsablePathFor("a/b/note", createIfNotExisting: true), "");
        Assert.True(storage.GetStorageForDirectory("a").Exists("b/note"));

        storage.DeleteDirectory("a");
        Assert.Empty(storage.GetDirectories(""));
    }

    [Fact]
    public void The_small_save_is_taken_from_its_old_place_until_it_has_a_file()
    {
        var storage = ClientEntry.Storage;
        // No file has been saved yet, so LoadGame falls back on this setting; after SaveGame the
        // saved file is read instead.
        ClientEntry.Setting.SetString("SaveData", """{"PlayerName":"Old"}""");
        storage.LoadGame();
        Assert.Equal("Old", storage.Data.PlayerName);

        storage.Data.PlayerName = "New";
        storage.SaveGame();
        storage.LoadGame();

        Assert.Equal("New", storage.Data.PlayerName);
    }

    [Fact]
    public void A_constant_that_is_missing_or_no_number_has_a_stand_in_and_is_logged_once()
    {
        var config = ClientEntry.LogicConfig;
        config.ParseClientCount("""{"clientList":[{"Key":"speed","Value":"2.5"},{"Key":"count","Value":"many"}]}""");

        Assert.Equal((2.5, "000"), (config.GetClientConstNumber("speed"), config.GetClientConstString("none")));
        Assert.Equal((7, 7), (config.GetInt("count", 7), config.GetInt("count", 7)));
        // One error for none and one for count, though count was asked for twice.
        Assert.Equal(2, Client.Errors.Count);
    }

    [Fact]
    public void Assets_come_to_a_living_owner_and_a_missing_one_as_nothing()
    {
        var (template, owner, came) = (Write("<Object />"), Make("<Object />"), new List<bool>());

        ClientEntry.DataLoader.LoadDatas([template, "Nowhere"],
            (assets, _) => came.AddRange(assets.Values.Select(one => one != null)), owner, null);
        // With its owner destroyed, the second load must not call back: came keeps just the two
        // entries from LoadDatas.
        owner.DestroyNow();
        ClientEntry.DataLoader.LoadData(template, _ => came.Add(true), owner);

        Assert.Equal([true, false], came);
        Assert.Contains("Nowhere", Assert.Single(Client.Errors));
    }

    [Fact]
    public void A_row_leads_to_the_template_that_its_column_names()
    {
        var (loader, came) = (ClientEntry.TableReferenceResourceLoader, new List<bool>());
        var hero = Row<DRRole>("Model", "Pip");

        loader.LoadPrefab(hero, nameof(DRRole.Model), this, template => came.Add(template != null));

        Assert.True(loader.IsExist(hero, nameof(DRRole.Model)));
        Assert.Equal([true], came);
        Assert.Equal("Pip", loader.LoadPrefabSync(hero, nameof(DRRole.Model)).Name);
        Assert.Null(loader.LoadSpriteRendererSync(hero, nameof(DRRole.Model))); // a puppet
        Assert.Contains("LoadSpriteRendererSync", Assert.Single(Client.Errors));

        // Fills one column by reflection, so no table has to be loaded; the name must be that of a
        // public property.
        static T Row<T>(string column, string cell) where T : GameDataRowBase, new()
        {
            var row = new T();
            typeof(T).GetProperty(column)!.SetValue(row, cell);
            return row;
        }
    }

    [Fact]
    public void A_template_without_a_class_becomes_the_entity_that_the_caller_names_and_is_used_again()
    {
        var (template, shown) = (Write("<Object />"), new List<EntityBase>());
        for (var i = 0; i < 2; i++)
        {
            var id = ClientEntry.DataLoader.AddEntityLogic<NodeEntity>(template, "data", (entity, _) => shown.Add(entity), null, "Default");
            // shown already holds the entity, since the callback runs before AddEntityLogic
            // returns.
            Assert.Equal(id, shown[^1].EntityId);
            ClientEntry.DataLoader.RemoveEntity(id);
        }

        Assert.Same(shown[0], shown[1]);
    }

    [Fact]
    public void A_scenes_pool_hands_out_again_what_it_got_back_as_good_as_new()
    {
        var pool = Client.Add<GameObjectPool>();
        var template = Stage.Content.Template(Write("<Object />"));
        var thing = template.Create(Stage).Add<Pooled>();
        thing.Transform.LocalScale = new Vector2(3);

        pool.Release(thing);

        // By the time Get returns, the thing stands at the given position, its scale of 3 is back
        // to 1, and it is active. Uses is 1, so OnInit ran once over the whole round and not also
        // on Add or Release.
        Assert.Same(thing, pool.Get(template, Vector2.One));
        Assert.Equal((1, Vector2.One, Vector2.One, true),
            (thing.Uses, thing.Transform.Position, thing.Transform.LocalScale, thing.Object.Active));
    }

    [Fact]
    public void A_cleared_pool_gives_back_what_returns_to_it_and_makes_nothing_new()
    {
        var pool = ClientEntry.GameObjectPool.CreatePool(Stage.Content.Template(Write("<Object />")));
        var place = new SceneObject(Stage, "Place");
        var (thing, waiting) = (pool.Get(place), pool.Get(place));
        pool.Push(waiting);

        // Clear destroys what waits in the pool, but thing is still out. Its later return is
        // accepted and it is handed out once more; then the pool is empty and Get throws instead
        // of creating.
        pool.Clear();
        pool.Push(thing);

        Assert.Equal((true, true), (pool.IsClear, waiting.IsDestroyed));
        Assert.Same(thing, pool.Get(place));
        Assert.Throws<InvalidOperationException>(() => pool.Get(place));
    }

    [Fact]
    public void A_short_lived_thing_counts_its_time_from_when_it_was_last_shown()
    {
        var thing = Make("<Object><AutoDestory time='1' /></Object>");
        Stage.Run(seconds: 0.7f);
        thing.Active = false;
        thing.Active = true;

        // By the end of this run 1.4 seconds have passed in all, more than the limit of 1, but
        // just 0.7 since the thing was shown again. The next 0.4 bring that to 1.1.
        Stage.Run(seconds: 0.7f);
        Assert.False(thing.IsDestroyed);
        Stage.Run(seconds: 0.4f);
        Assert.True(thing.IsDestroyed);
    }

    private sealed class Pooled : PoolObj
    {
        public int Uses { get; private set; }

        public override void OnInit() => Uses++;
    }
}
