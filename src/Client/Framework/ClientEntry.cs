using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>Where every long-lived service of the client is found.</summary>
public static class ClientEntry
{
    internal static readonly List<IClientComponent> Components = [];

    /// <summary>The running game; none before the start.</summary>
    public static Stage? Stage { get; private set; }

    internal static RunState Run { get; private set; } = new();

    // Application modules

    public static DataTableStore DataTable { get; private set; } = null!;
    public static LocalizationModule Localization { get; private set; } = null!;
    public static EntityModule Entity { get; private set; } = null!;
    public static EventBus Event { get; private set; } = null!;
    public static ProcedureModule Procedure { get; private set; } = null!;
    public static SettingStore Setting { get; private set; } = null!;
    public static Saver Saver { get; private set; } = null!;

    /// <summary>What lets this machine into the player's account.</summary>
    public static SettingStore Credentials { get; private set; } = null!;

    /// <summary>Where this machine keeps what it shall remember.</summary>
    public static string DataFolder { get; private set; } = "";

    // Client components, in the order in which they begin

    public static GameObjectPoolComponent GameObjectPool { get; private set; } = null!;
    public static AsynConditionComponent AsynCondition { get; private set; } = null!;
    public static SchedulerComponent? Scheduler { get; private set; }
    public static DataLoaderComponent DataLoader { get; private set; } = null!;
    public static GlobalComponent Global { get; private set; } = null!;
    public static FrameworkLoaderComponent FrameworkLoader { get; private set; } = null!;
    public static GameLockComponent GameLock { get; private set; } = null!;
    public static LocalServer LocalServer { get; private set; } = null!;
    public static InitController initController { get; private set; } = null!;
    public static UIDisplayManagerComponent UIDisplay { get; private set; } = null!;
    public static LogicSoundComponent LogicSound { get; private set; } = null!;
    public static MaterialCacheComponent MaterialCache { get; private set; } = null!;
    public static GuideComponent Guide { get; private set; } = null!;

    public static LogicConfigComponent LogicConfig => Begun<LogicConfigComponent>();

    /// <summary>Makes the modules on which all components rest.</summary>
    /// <param name="dataFolder"><see cref="DataFolder"/>.</param>
    public static void InitBuiltinComponents(Stage stage, string dataFolder)
    {
        Stage = stage;
        Run = new RunState();
        Components.Clear();
        TableLog.Error = text => stage.Log.Error(text);
        DataTable = new DataTableStore();
        Localization = new LocalizationModule(stage.Texts);
        Entity = new EntityModule(stage);
        Event = new EventBus(stage.Log);
        Procedure = new ProcedureModule(stage.Log);
        Setting = new SettingStore(dataFolder, stage.Log);
        Saver = new Saver(dataFolder, stage.Log);
        Credentials = new SettingStore(dataFolder, stage.Log, "credentials", isSecret: true);
        DataFolder = dataFolder;
    }

    /// <summary>Finds all components in the launch scene, then tells each in its order that the others are there.</summary>
    public static void InitFrameworkComponents()
    {
        GameObjectPool = FindAndAddComponent<GameObjectPoolComponent>();
        AsynCondition = FindAndAddComponent<AsynConditionComponent>();
        Scheduler = FindAndAddComponent<SchedulerComponent>();
        DataLoader = FindAndAddComponent<DataLoaderComponent>();
        Global = FindAndAddComponent<GlobalComponent>();
        FrameworkLoader = FindAndAddComponent<FrameworkLoaderComponent>();
        GameLock = FindAndAddComponent<GameLockComponent>();
        LocalServer = FindAndAddComponent<LocalServer>();
        initController = FindAndAddComponent<InitController>();
        UIDisplay = FindAndAddComponent<UIDisplayManagerComponent>();
        LogicSound = FindAndAddComponent<LogicSoundComponent>();
        MaterialCache = FindAndAddComponent<MaterialCacheComponent>();
        Guide = FindAndAddComponent<GuideComponent>();
        foreach (var component in Components)
            component.OnInitComponent();
    }

    /// <summary>Forgets all that is known about the player: the next login may be somebody else's.</summary>
    public static void RenewGlobal()
    {
        var (old, index) = (Global.Object, Components.IndexOf(Global));
        var home = new SceneObject(Stage!, old.Name, old.Parent);
        old.DestroyNow();
        (Run.FirstEnter, Run.ReturnPage) = (true, default);
        Components[index] = Global = home.Add<GlobalComponent>();
        Global.OnInitComponent();
        Global.OnDataTableLoaded();
    }

    /// <summary>Tells every component, in its order, that the tables can be read.</summary>
    public static void DataTableLoaded() => Components.ForEach(static component => component.OnDataTableLoaded());

    /// <summary>A service that is not in the launch scene: it begins when it is first asked for, and then lives for the run.</summary>
    internal static T Begun<T>() where T : IClientComponent, new()
    {
        var root = Scheduler!.Object;
        if (root.Get<T>() is { } running)
            return running;
        var service = root.Add<T>();
        service.OnInitComponent();
        return service;
    }

    private static T FindAndAddComponent<T>() where T : IClientComponent
    {
        var component = Stage!.Find<T>() ?? throw new InvalidOperationException($"component not find:{typeof(T).Name}");
        Components.Add(component);
        return component;
    }
}
