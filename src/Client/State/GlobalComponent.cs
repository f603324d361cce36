using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.State;

/// <summary>
/// All that the game knows about its player. Core/ is the way to the server, the first load and the turn of the day; Local/ is what
/// stays on this machine; every other folder is one feature with its caches, events, calls and pushes. Nothing here opens a screen.
/// </summary>
public sealed partial class GlobalComponent : IClientComponent
{
    /// <summary>Something that screens show of the hero has changed.</summary>
    public static event Action? UIRefreshEvent;

    public GameData gameData { get; private set; } = new();

    /// <summary>The fight that is being entered or fought.</summary>
    public BattleData battleData { get; private set; } = new();

    /// <summary>How strong the hero is outside of battles.</summary>
    public HeroModel heroModel => gameData.heroModel;

    public PlayerModel playerModel => gameData.playerModel;

    /// <summary>The whole part of an attribute's total.</summary>
    public int GetHeroData(ActorAttribute attribute) => (int)heroModel.GetData(attribute);

    public void RefreshUI() => UIRefreshEvent?.Invoke();

    public override void OnInitComponent()
    {
        saveData = ClientEntry.Saver.Load<SaveData>(fileName);
        this.Listen(() => ErrorMessage += ServerErrorMessage, () => ErrorMessage -= ServerErrorMessage);
    }

    /// <summary>A game without a server has its hero from here on.</summary>
    public override void OnDataTableLoaded() => heroModel.Init();

    /// <summary>Forgets what only mattered to the last login.</summary>
    public void ResetData() => (battleData, gameData, timeData) = (new BattleData(), new GameData(), new TimeData());

    /// <summary>The game ends: what was changed since the last save lasts, too.</summary>
    protected override void OnDestroyed()
    {
        if (ClientEntry.Global != this)
            return; // it never began, and knows nothing that could be saved
        Save();
        Utils.Setting.Save();
        LocalFile.FinishWriting();
    }
}
