using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Checks and offers the pack that allows sweeping.</summary>
static class DungeonMasterPack
{
    const eProductID Pack = eProductID.qvex_pack_dungeon_master;

    public static bool IsValid => PDManager.Data.Purchase.HasValidRecord(Pack);

    /// <summary>Offers the pack, or tells the player to take it from the mailbox, unless it is valid.</summary>
    public static bool Require()
    {
        if (IsValid) return true;

        if (PDManager.Data.Purchase.HasRecord(Pack)) PopupManager.ShowToast("Sweep_Please_Receive_Post".Localize());
        else PopupManager.Show(ePopupType.PRODUCT_PROPOSAL_DUNGEON_MASTER);
        return false;
    }

    public static void ShowQueuedOffer()
    {
        if (ProductInfoProposalSystem.Instance is { } offers && offers.HasKey(Pack)) offers.ShowProductDelay(Pack);
    }
}
