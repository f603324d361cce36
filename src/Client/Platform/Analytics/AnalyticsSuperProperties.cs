/*
 * Names the values that are attached to later events once they are set through ChannelLogic, for
 * example with SetStaticAnalyticsSuperProperties. The constants are the reported keys.
 */
namespace Gloamfield.Client.Platform;

/// <summary>What is told along with every later event.</summary>
public static class AnalyticsSuperProperties
{
    public const string current_power = "current_power";
    public const string current_HP = "current_HP";
    /// <summary>
    /// Starts as "1" for a new player.
    /// </summary>
    public const string current_level = "current_level";
    /// <summary>
    /// AnalyticsUserProperties has a constant of the same name, so code using both classes must
    /// write the class in front.
    /// </summary>
    public const string max_chapter_id = "max_chapter_id";
    public const string tmp_diamond = "tmp_diamond";
    public const string tmp_goldcoins = "tmp_goldcoins";
    public const string tmp_energy = "tmp_energy";
    public const string tmp_talentCrystal = "tmp_talentCrystal";
    public const string tmp_Silverkey = "tmp_Silverkey";
    public const string tmp_Goldkey = "tmp_Goldkey";
    public const string tmp_ResurrectionCoins = "tmp_ResurrectionCoins";
    public const string tmp_pageName = "tmp_pageName";
    public const string tmp_PetFood = "tmp_PetFood";
    public const string acc_offerwall_rewards = "acc_offerwall_rewards";
}
