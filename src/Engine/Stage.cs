using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Skeletons;
using Gloamfield.Engine.Sound;
using Gloamfield.Engine.Templates;
using Gloamfield.Engine.Text;
using Gloamfield.Engine.Time;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine;

/// <summary>
/// One running game: its clocks, its objects and all that moves them, one <see cref="Step"/> at a time. It needs no window;
/// without one it runs as fast as the processor allows, and with a seed always alike.
/// </summary>
public sealed class Stage : IDisposable
{
    private readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    private readonly StepContext _context;
    private readonly List<IMortal> _doomed = [];

    public Stage(StageSettings? settings = null, Log? log = null)
    {
        settings ??= new StageSettings();
        Log = log ?? new Log();
        Layers = settings.Layers;
        Random = new Random(settings.Seed);
        Routines = new Routines(Clock, Log);
        HookLists = new HookLists(Log);
        Physics = new PhysicsWorld(Log);
        Content = new ContentLoader(settings);
        Pictures = new PictureIndex(Content.Folder, Log);
        Scenery = new Scenery(settings.SortingLayers, Log);
        Content.Register((name, place) => name.Length > 0 ? Pictures.Find(name, place) : null); // templates leave out a picture with ""
        Content.Register((name, place) => Pictures.FindFrames(name, place));
        Texts = new TextService(Content, Clock);
        Content.Register(PoseKey.Parse);
        Content.Register(ShowKey.Parse);
        Ui = new UiSystem(this);
        Scenery.DrawCanvas = Ui.Draw;
        _context = new StepContext(Log);
        Tweens = new Tweens(Clock, Log, _context);
        Sounds = new Sounds(Content, Clock, Log);
        Enter();
    }

    public Log Log { get; }

    public Clock Clock { get; } = new();

    /// <summary>The most pictures that a window shows in a second. The game takes its steps all the same.</summary>
    public int FrameRate { get; set; } = 60;

    public InputState Input { get; } = new();

    public Layers Layers { get; }

    /// <summary>The one source of chance for everything that decides a game.</summary>
    public Random Random { get; set; }

    public ContentLoader Content { get; }

    public PictureIndex Pictures { get; }

    public Tweens Tweens { get; }

    public Sounds Sounds { get; }

    public PhysicsWorld Physics { get; }

    /// <summary>The fonts and the language of all texts.</summary>
    public TextService Texts { get; }

    public Scenery Scenery { get; }

    /// <summary>What lies on the screen, above the world.</summary>
    public UiSystem Ui { get; }

    /// <summary>Something that was awaited has come, and goes on in the next step.</summary>
    public bool HasWorkToResume => _context.HasPosted;

    /// <summary>The objects at the top of the hierarchy.</summary>
    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    internal HookLists HookLists { get; }

    internal Routines Routines { get; }

    /// <summary>One sixtieth of a second of the game.</summary>
    public void Step()
    {
        Enter();
        Clock.Advance();
        Input.Advance();
        Ui.TakeInput();
        while (Clock.TakePhysicsStep())
        {
            HookLists.StepPhysics(Clock.PhysicsStep);
            Physics.Step(Clock.PhysicsStep);
            Routines.Run(afterPhysics: true);
        }

        HookLists.Start();
        HookLists.Update(Clock.GameDelta);
        Tweens.Step();
        Routines.Run(afterPhysics: false);
        _context.RunPosted();
        HookLists.LateUpdate(Clock.GameDelta);
        Sounds.Step();
        DestroyDoomed();
        Ui.Refresh();
    }

    /// <summary>Lets what was awaited and has come go on now, without a step: no time passes.</summary>
    public void ResumeWork()
    {
        Enter();
        _context.RunPosted();
    }

    /// <summary>What this thread awaits from now on resumes between steps, whoever else has claimed the thread meanwhile.</summary>
    public void Enter() => SynchronizationContext.SetSynchronizationContext(_context);

    /// <summary>Steps through so many seconds of real time.</summary>
    public void Run(float seconds)
    {
        for (var steps = (int)MathF.Round(seconds / Clock.Step); steps > 0; steps--)
            Step();
    }

    /// <summary>Runs work that awaits things; a failure is logged.</summary>
    public void Begin(Func<Task> work)
    {
        Enter();
        _ = Watch(work);
    }

    // Finding things

    /// <summary>The first active object of that name, depth first.</summary>
    public SceneObject? FindByName(string name) => Search(RootList, name, static (thing, name) => thing.Name == name);

    /// <summary>The first active object with that tag, depth first.</summary>
    public SceneObject? FindByTag(string tag) => Search(RootList, tag, static (thing, tag) => thing.Tag == tag);

    /// <summary>Adds all active objects with that tag to <paramref name="found"/>.</summary>
    public void FindAllByTag(string tag, List<SceneObject> found) => Collect(RootList, tag, found);

    /// <summary>The first component of a class or interface on an active object.</summary>
    public T? Find<T>() where T : class
    {
        foreach (var root in RootList)
        {
            if (root.GetBelow<T>() is { } found)
                return found;
        }

        return null;
    }

    public void FindAll<T>(List<T> found) where T : class
    {
        foreach (var root in RootList)
            root.GetAllBelow(found);
    }

    public void Dispose()
    {
        while (RootList is [.., var root])
            root.DestroyNow();
        Sounds.Dispose();
        Texts.Dispose();
        Pictures.Dispose();
        if (SynchronizationContext.Current == _context)
            SynchronizationContext.SetSynchronizationContext(_outerContext);
    }

    internal void DestroyLater(IMortal thing) => _doomed.Add(thing);

    /// <summary>Calls a hook outside the regular ones: its failure is logged and stops nobody else.</summary>
    internal void Guard(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception fault)
        {
            Log.Error($"{component} failed", fault);
        }
    }

    private async Task Watch(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (OperationCanceledException)
        {
            // What it waited for is gone, and so is the reason to go on.
        }
        catch (Exception fault)
        {
            Log.Error("Work in the background failed", fault);
        }
    }

    private void DestroyDoomed()
    {
        for (var i = 0; i < _doomed.Count; i++) // the destroyed may doom others
        {
            if (_doomed[i] is SceneObject thing)
                thing.DestroyNow();
            else
                ((Component)_doomed[i]).DestroyNow();
        }

        _doomed.Clear();
    }

    private static SceneObject? Search(List<SceneObject> among, string wanted, Func<SceneObject, string, bool> fits)
    {
        foreach (var thing in among)
        {
            if (!thing.Active)
                continue;
            if (fits(thing, wanted))
                return thing;
            if (Search(thing.ChildList, wanted, fits) is { } found)
                return found;
        }

        return null;
    }

    private static void Collect(List<SceneObject> among, string tag, List<SceneObject> found)
    {
        foreach (var thing in among)
        {
            if (!thing.Active)
                continue;
            if (thing.Tag == tag)
                found.Add(thing);
            Collect(thing.ChildList, tag, found);
        }
    }
}
