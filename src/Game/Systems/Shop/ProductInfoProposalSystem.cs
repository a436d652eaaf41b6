/*
 * Holds offers back until the player is idle, then shows them. AddProductId files an offer under
 * its popup type in listPopup, or under its product id in listId if it has no popup of its own.
 * Scheduler, started by Start, checks IsPlayerIdle on each pass and lets ShowNext work through the
 * lists, popups first. A forced offer skips the lists, and CheckAndRemoveKey takes out one that
 * must no longer wait.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Offers;
using Thornvale.Game.World;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Game.Systems.Shop;

/// <summary>Queues offers and shows them when they don't disturb play. The queue is not saved.</summary>
public sealed class ProductInfoProposalSystem : GameObjectSingleton<ProductInfoProposalSystem>
{
    const float PassSeconds = 3, DelaySeconds = 1;

    /// <summary>
    /// Holds a popup type at most once, because AddProductId asks HasKey first, and never None.
    /// </summary>
    readonly List<ePopupType> listPopup = [];

    /// <summary>Products without a popup of their own.</summary>
    readonly List<eProductID> listId = [];

    static bool IsPlayerIdle =>
        InGameManager.BattleMode == eBattleMode.STAGE && LobbyUI.IsTabClosed && PopupManager.StackCount == 0
        && !TutorialManager.IsPlaying && !TutorialManager.CheckTutorial() && !InGameManager.isChaingingBattleMode && !InGameManager.IsBossInScene;

    /// <summary>None for products that the product information popup shows.</summary>
    public static ePopupType GetPopupType(eProductID productID) => productID switch
    {
        qvex_pack_auto_buff => ePopupType.PRODUCT_PROPOSAL_AUTO_BUFF,
        qvex_pack_dungeon_master => ePopupType.PRODUCT_PROPOSAL_DUNGEON_MASTER,
        qvex_pack_idle_efficiency => ePopupType.PRODUCT_PROPOSAL_IDLE_EFFECIENCY,
        qvex_time_pan_pouch_money_1 => ePopupType.PRODUCT_PROPOSAL_POUCH_MONEY_1,
        qvex_time_pan_pouch_money_2 => ePopupType.PRODUCT_PROPOSAL_POUCH_MONEY_2,
        qvex_time_pan_pouch_money_3 => ePopupType.PRODUCT_PROPOSAL_POUCH_MONEY_3,
        qvex_pack_ad_free => ePopupType.PRODUCT_PROPOSAL_AD_REMOVE,
        qvex_pack_first_purchase => ePopupType.PRODUCT_PROPOSAL_STARTER,
        >= qvex_time_fox_grade_jumping_1 and <= qvex_time_fox_grade_jumping_6 => ePopupType.PRODUCT_PROPOSAL_FOX_GRADE_JUMPING,
        _ => CostumeDeal.Of(productID)?.Popup ?? ePopupType.None,
    };

    /// <summary>The six jumps share one popup, which is told here which one to show.</summary>
    public static void CheckFoxGradeJumpingType(eProductID productID)
    {
        if (GetPopupType(productID) == ePopupType.PRODUCT_PROPOSAL_FOX_GRADE_JUMPING) PopupProductProposal_FoxGradeJumping.SelectedID = productID;
    }

    /// <param name="force">Shows the offer now instead of queueing it.</param>
    public void AddProductId(eProductID productID, bool force)
    {
        // Outside the normal theme only qvex_pass_dream_basic gets through; other offers are
        // dropped, not kept for later.
        if (PDManager.Theme != eGameTheme.NORMAL && productID != qvex_pass_dream_basic) return;
        // Must come before the removal below: CheckAndRemoveKey takes out a fox-grade popup only
        // if SelectedID is already this product.
        CheckFoxGradeJumpingType(productID);
        var popup = GetPopupType(productID);
        if (force)
        {
            // Drops a waiting copy, so that the same offer does not appear again on a later pass.
            CheckAndRemoveKey(productID);
            if (popup == ePopupType.None) PopupManager.ShowProductInfo(productID);
            else PopupManager.Show(popup);
        }
        else if (!HasKey(productID))
        {
            if (popup == ePopupType.None) listId.Add(productID);
            else listPopup.Add(popup);
        }
    }

    public void ShowProductDelay(eProductID productID)
    {
        if (PDManager.Theme == eGameTheme.NORMAL) StartRoutine(ShowLater(productID));
    }

    /// <summary>
    /// The six fox-grade jumps count as one key. If jump 1 waits and jump 2 is added, no second
    /// entry is queued, but SelectedID has moved, so the waiting popup now shows jump 2.
    /// </summary>
    public bool HasKey(eProductID productID) =>
        GetPopupType(productID) is not ePopupType.None and var popup ? listPopup.Contains(popup) : listId.Contains(productID);

    public void CheckAndRemoveKey(eProductID productID)
    {
        var popup = GetPopupType(productID);
        // Buying one fox-grade jump can queue the offer of the next, which has the same popup.
        if (popup != ePopupType.PRODUCT_PROPOSAL_FOX_GRADE_JUMPING || PopupProductProposal_FoxGradeJumping.SelectedID == productID) listPopup.Remove(popup);
        listId.Remove(productID);
    }

    protected override void Start() => StartRoutine(Scheduler());

    IEnumerator<Pause> ShowLater(eProductID productID)
    {
        yield return Pause.Seconds(DelaySeconds);
        AddProductId(productID, force: true);
    }

    IEnumerator<Pause> Scheduler()
    {
        while (!InGameManager.IsInitialized) yield return Pause.Seconds(1);
        while (true)
        {
            yield return Pause.Seconds(PassSeconds);
            // If the player is busy, the lists stay as they are and the next pass, 3 seconds
            // later, checks again.
            if (IsPlayerIdle) Guard.Run(static self => self.ShowNext(), this);
        }
    }

    void ShowNext()
    {
        if (listPopup is [var popup, ..])
        {
            // Removed before it is shown, so an exception in Show cannot bring the same popup back
            // on each pass.
            listPopup.RemoveAt(0);
            PopupManager.Show(popup);
            // One popup a pass; the products in listId wait until listPopup is empty.
            return;
        }
        foreach (var product in listId) PopupManager.ShowProductInfo(product);
        listId.Clear();
    }
}
