/*
 * Keeps guild popups out of the common screen walk and opens a raid result with sample numbers.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Robot;

public sealed class GuildScreens : FeatureScreens
{
    public override string[] NotPressed => ["btnRaidEnter", "btnGrave"];

    /// <summary>
    /// Goes by the enum name, so a registered popup named GUILD_ something is included without a
    /// change here.
    /// </summary>
    public override ePopupType[] WalkedApart => [.. PopupAttribute.All.Keys.Where(static type => type.ToString().StartsWith("GUILD_"))];

    public static void OpenRaidResult()
    {
        var popup = PopupManager.Show<PopupGuildRaidReward>()!;
        popup.SetReward([new RewardData((int)ePointType.GUILD_RANKING_POINT, 75)]);
        popup.SetLevelInfo(4, 6);
    }
}
