using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A box of a <see cref="MedalsInfo"/>.</summary>
/// <param name="Claim">Asks the server, and tells whether it was given. None while an earlier box has to be opened first.</param>
/// <param name="Gear">Shown in place of a chest.</param>
public sealed record MedalsBox(Goal Goal, Func<Task<bool>>? Claim, DREquipment? Gear = null)
{
    /// <param name="start">The points at which the bar begins.</param>
    public TrackBox OnTrack(long start) => new((long)Goal.Need - start, Goal.State(), $"{Goal.Need}", Gear?.Icon, Gear?.Quality);

    /// <summary>Opens it if it is due, else shows what is in it.</summary>
    /// <returns>Whether it was opened.</returns>
    public async Task<bool> OnClickBoxBtn(Transform box)
    {
        if (Goal.IsDue && Claim != null)
            return await Claim();

        if (Goal.IsClaimed)
            Utils.UI.OpenUITips("Btn_Task_Taken");
        else
            UICommonInfo.ShowBox(box, Goal.Reward);
        return false;
    }
}
