namespace Gloamfield.Server.Offers.Cards;

/// <summary>A card that was bought while the clock was ahead goes on running when the clock is put right.</summary>
public sealed class CardState : ITurnStep
{
    public void Turn(Player player, Turn turn)
    {
        foreach (var card in player.Get<MonthCards>().MonthCardList)
            card.BuyTime = Math.Min(card.BuyTime, player.Now);
    }
}
