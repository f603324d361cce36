using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The player's heroes.
public sealed partial class GlobalComponent
{
    /// <summary>The extra of a request for the hero to begin with; any later choice says 1.</summary>
    public const int FirstHeroChoice = 99;

    private const int FirstHero = 1;

    /// <summary>Another hero goes to battle: for who shows him.</summary>
    public Action? OnRoleChangeEvent { get; set; }

    /// <summary>The same for the top bar, after all others have heard of it.</summary>
    public Action? UpdateTopPrefabHead { get; set; }

    public RoleList RoleInfo { get; private set; } = new();

    /// <summary>The hero that goes to battle.</summary>
    public DRRole GetBattleRole() =>
        Utils.Table.Load<DRRole>(RoleInfo.List.FirstOrDefault(static hero => hero is { Active: true, Battle: true })?.RoleId ?? FirstHero)
        ?? Utils.Table.Load<DRRole>(FirstHero)!;

    /// <summary>Somebody whom the player doesn't have yet costs no more than he has.</summary>
    public bool HasHeroToUnlock => Utils.Table.LoadAll<DRRole>().Any(CanUnlock);

    /// <summary>None for a hero that the player does not have.</summary>
    public Role? GetRole(int id) => RoleInfo.List.FirstOrDefault(hero => hero.RoleId == id && hero.Active);

    public bool CanUnlock(DRRole hero) => GetRole(hero.Id) == null && hero.UnlockItem.All(cost => GetOwned(cost.Key) >= cost.Value);

    [InitialRequest(18)]
    public Task InitRoleInfo() => RpcGetRoleInfo(new ReqRoleAction { Action = InventoryAction.RoleGet }, null);

    /// <summary>Lists, unlocks or chooses heroes. A player who is left without any gets the first.</summary>
    /// <param name="callBack">Only called when the server has done it.</param>
    public async Task<RoleList?> RpcGetRoleInfo(ReqRoleAction Roleaction, Action? callBack)
    {
        var isChange = Roleaction.Action == InventoryAction.RoleChange;
        if (Roleaction.Action != InventoryAction.RoleGet)
            SDKDefine.SetReason(isChange ? SDKDefine.CR_RoleChange : SDKDefine.CR_RoleAction);
        if (await Ask(C_SMsg.RpcRoleAction, Roleaction) is not { } heroes)
            return null;

        RoleInfo = heroes;
        var fallback = new ReqRoleAction { Action = InventoryAction.RoleChange, RoleId = FirstHero, Extra = FirstHeroChoice };
        if (!heroes.List.Any(static hero => hero.Active) && !Roleaction.Equals(fallback))
            await RpcGetRoleInfo(fallback, null);

        if (isChange)
        {
            OnRoleChangeEvent?.Invoke();
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.RoleSelect, ("select_role_model", GetBattleRole().Model));
        }

        callBack?.Invoke();
        if (isChange)
            UpdateTopPrefabHead?.Invoke();
        return RoleInfo;
    }
}
