/*
 * Puts the player's dungeon progress into a known state and opens dungeon popups on top of it.
 * FeatureScreens.All creates the class by reflection, so it needs a constructor without
 * parameters. The actions write to the live PDManager.Data and undo nothing, so what one sample
 * grants is still there for the next.
 */
using Thornvale.Game.Ui.Dungeons;

namespace Thornvale.Robot;

public sealed class DungeonScreens : FeatureScreens
{
    public override Dictionary<string, Action> Samples => new()
    {
        ["dungeon_cleared"] = static () =>
        {
            // Progress, focus and pack are set before Show, because this popup is handed no data
            // of its own.
            PDManager.Data.Dungeon.ClearDungeon(eDungeonType.GOLD, 1);
            PDManager.Data.Dungeon.SetFocusDungeonStageOrder(eDungeonType.GOLD, 1);
            GiveSweepPack();
            PopupManager.Show<PopupGoldDungeon>();
        },
        ["dungeon_orb"] = static () =>
        {
            GrowFirstTail();
            PopupManager.Show<PopupOrbDungeon>();
        },
        ["dungeon_advert"] = static () => PopupManager.Show<PopupDungeonAskAds>()!.SetData((int)eCurrencyType.DUNGEON_TICKET_GEM, null),
        ["dungeon_failed"] = static () =>
            PopupManager.Show<PopupDungeonFail>()!.SetData(SpecCall.GetStage(eStageType.DUNGEON_NECKLACE, 12)!, eDungeonType.NECKLACE),
    };

    public override string[] NotPressed =>
    [
        "goButtonEnterOn", "goActiveEnterBtn", "goEnterBtn", "goEnterButton", "goRetryButton", "goActiveSweep", "buttonDungeonRetry",
        "buttonDungeonNextStage",
    ];

    public override Dictionary<ePopupType, Action> OnlyRead => new()
    {
        [ePopupType.DUNGEON_MONSTER_CARD_SELECT_CARD] = static () => PopupManager.Show<PopupMonsterCardDungeonCardSelect>(),
    };

    /// <summary>Levels the first tier's orbs to the top, after which Pan can be challenged.</summary>
    public static void GrowFirstTail()
    {
        // The pattern also demands dungeon_id 0, so tier 1 orbs that carry another dungeon_id keep
        // their level.
        foreach (var grown in PDManager.Data.FoxOrb.All.Where(static orb => orb.Spec is { tier: 1, dungeon_id: 0 }))
        {
            grown.SetUnlock();
            grown.Level = grown.Spec.max_level;
        }
    }

    /// <summary>As if the pack had been bought and taken from the mailbox.</summary>
    public static void GiveSweepPack() => Give(eProductID.qvex_pack_dungeon_master);

    public static void Give(eProductID pack)
    {
        var purchases = PDManager.Data.Purchase;
        // A pack with a valid record is left alone, so opening the sample twice does not add a
        // second one.
        if (!purchases.HasValidRecord(pack)) purchases.AddRecord(pack, "sample").SetValidityType(ePurchaseValidityType.VALID);
    }
}
