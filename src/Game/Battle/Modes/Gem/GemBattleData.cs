/*
 * Supplies the gem dungeon's ticket, return popup and exit speech key, and leaves the whole reward
 * grant to ClaimFromServer, which gets the gem currency and the list to fill.
 */
namespace Thornvale.Game.Battle.Modes;

/// <summary>The gem dungeon's stage. The server grants its gems.</summary>
public sealed class GemBattleData() : DungeonBattleData(eDungeonType.GEM, eStageType.DUNGEON_GEM)
{
    protected override int? TicketId => (int)eCurrencyType.DUNGEON_TICKET_GEM;
    protected override ePopupType? ReturnPopup => ePopupType.DUNGEON_GEM;
    protected override string ExitSpeechKey => "R_AutoSpeech_DUNGEON_GEM_EXIT_";

    protected override GameTask<bool> GrantRewards(List<RewardData> rewards) => ClaimFromServer(eCurrencyType.GEM, rewards);
}
