using Gloamfield.Client.Util;

namespace Gloamfield.Client.State;

using Gloamfield.Client.Battle;

public sealed partial class GlobalComponent
{
    /// <summary>A level begins: its revives are counted anew.</summary>
    public void ResetLevelRevives() => LevelRevive.ReviveAdvert = LevelRevive.ReviveCoin = LevelRevive.ReviveGem = 0;

    /// <summary>Asks for a revive in the running level.</summary>
    /// <returns>Whether the hero may come back.</returns>
    public Task<bool> RpcLevelRevive(ResurrectionType way)
    {
        switch (way)
        {
            case ResurrectionType.AD:
                LevelRevive.ReviveAdvert++;
                LevelRevive.ReviveToday++;
                break;
            case ResurrectionType.Coin:
                Items[Const.CoinID] = GetItemCount(Const.CoinID) - Battle.Instance.GetResurrectionNeed(coin: true);
                LevelRevive.ReviveCoin++;
                break;
            case ResurrectionType.Diamond:
                Diamond -= Battle.Instance.GetResurrectionNeed(coin: false);
                LevelRevive.ReviveGem++;
                break;
        }

        return Task.FromResult(true);
    }
}
