/*
 * Fetches a cleared stage's necklaces from DungeonSystem and adds them to the player's items,
 * while the list carries them back to the caller.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A necklace dungeon stage. The server rolls its necklaces, and the client grants them.</summary>
public sealed class NecklaceBattleData() : WaveDungeonData(eDungeonType.NECKLACE, eStageType.DUNGEON_NECKLACE)
{
    protected override int? TicketId => (int)eCurrencyType.DUNGEON_TICKET_NECKLACE;
    protected override ePopupType? ReturnPopup => ePopupType.DUNGEON_NECKLACE;

    protected override async GameTask<bool> GrantRewards(List<RewardData> rewards)
    {
        rewards.AddRange(await DungeonSystem.GetNecklaceRewardData(SpecStage!.stage_order, 1));
        foreach (var necklace in rewards) ItemSystem.AddItem(necklace.Spec, necklace.Amount, At, Detail);
        // An empty answer adds no items and reports the grant as failed.
        return rewards.Count > 0;
    }
}
