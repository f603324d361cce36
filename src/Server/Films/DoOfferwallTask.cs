using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Films;

/// <summary>Stands in for an advertiser who confirms a task: books the practice task's diamonds, once a day.</summary>
public sealed class DoOfferwallTask(Store store) : Handler<Nothing, Nothing>(CallNames.rpc_offerwall_task)
{
    public override Nothing Handle(Player player, Nothing request)
    {
        store.RequireOpen();
        player.Videos.Use(nameof(Offerwall), limit: 1);
        player.Get<Offerwall>().Booked += FilmTrack.PracticeTaskDiamonds;
        return Nothing.Here;
    }
}
