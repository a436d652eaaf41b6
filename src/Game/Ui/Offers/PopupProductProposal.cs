/*
 * Presents a purchase offer whose product cells carry out the purchase themselves. Enabled wakes
 * the cells, refreshes them and hooks their completion to closing the popup. Show notes the time,
 * opens through the base class, lets Bind fill in a product and then logs the opening with the ids
 * of the offered products. A derived class either overrides Bind or stays empty and only ties
 * another popup type to the same behaviour.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Shop;
using static Thornvale.Game.Services.ePopupType;

namespace Thornvale.Game.Ui.Offers;

/// <summary>An offer outside the shop. Its product cells do the purchase, and it closes after any attempt.</summary>
[Popup(PRODUCT_PROPOSAL_COSTUME_CORSSBOW_2)]
public class PopupProductProposal : PopupBase
{
    List<CellShopView> listCell = [];
    double shownAt;

    /// <summary>
    /// Whole seconds since the popup last went from closed to open. The cast drops the fraction, so
    /// 2.9 seconds give 2. A first opening logs only the time that base.Show and Bind took, while
    /// showing a popup again that has been open for 30 seconds logs about 30.
    /// </summary>
    int _openingSec => (int)(Time.RealTotal - shownAt);

    public override void Show()
    {
        // The opening animation also runs when an open offer is shown again.
        if (!IsOpen) shownAt = Time.RealTotal;
        base.Show();
        // Runs before the check and the log below, because a derived class may give its cells
        // their product only here.
        Bind();
        // One cell without a Spec is enough to skip the log entry, since the Select below reads
        // product_id from each Spec and would throw on null.
        if (listCell.Exists(static cell => cell.Spec is null)) return;
        // A missing BottomTab compares as null, which is not SHOP, so it is logged as "lobby" like
        // the other tabs.
        string place = LobbyUI.BottomTab?.SelectedTab == eTabMenuType.SHOP ? "shop" : "lobby";
        LogManager.IAP_POPUP_OPEN(place, "purchase_pop", Object.Name, "", _openingSec, string.Join(';', listCell.Select(static cell => cell.Spec!.product_id)));
    }

    /// <summary>For an offer whose products vary.</summary>
    protected virtual void Bind() { }

    protected override void Enabled()
    {
        foreach (var cell in listCell)
        {
            // A cell hides itself when its deal runs out, and a pouch's deal comes a second time.
            cell.Object.SetActive(true);
            cell.SetOnCompleteAction(_ => OnClickClose());
            cell.UpdateView();
        }
    }
}

// Each of these only gives one popup type a class, and so a template, of its own.
[Popup(PRODUCT_PROPOSAL_AUTO_BUFF)] public sealed class PopupProductProposal_AutoBuff : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_AD_REMOVE)] public sealed class PopupProductProposal_AD_Remove : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_DUNGEON_MASTER)] public sealed class PopupProductProposal_DungeonMaster : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_IDLE_EFFECIENCY)] public sealed class PopupProductProposal_IdleEffeciency : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_STARTER)] public sealed class PopupProductProposal_Starter : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_POUCH_MONEY_1)] public sealed class PopupProductProposal_PouchMoney1 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_POUCH_MONEY_2)] public sealed class PopupProductProposal_PouchMoney2 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_POUCH_MONEY_3)] public sealed class PopupProductProposal_PouchMoney3 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_RAPIER_1)] public sealed class PopupProductProposal_Costume_Rapier_1 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_HAMMER_1)] public sealed class PopupProductProposal_Costume_Hammer_1 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_GATLING_1)] public sealed class PopupProductProposal_Costume_Gatling_1 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_SPEAR_1)] public sealed class PopupProductProposal_Costume_Spear_1 : PopupProductProposal;
/// <summary>
/// The second crossbow type has no class in this list because the base class carries it in its own
/// attribute.
/// </summary>
[Popup(PRODUCT_PROPOSAL_COSTUME_CORSSBOW_1)] public sealed class PopupProductProposal_Costume_Crossbow_1 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_SHAN_1)] public sealed class PopupProductProposal_Costume_Shan_1 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_RAPIER_2)] public sealed class PopupProductProposal_Costume_Rapier_2 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_HAMMER_2)] public sealed class PopupProductProposal_Costume_Hammer_2 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_GATLING_2)] public sealed class PopupProductProposal_Costume_Gatling_2 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_SPEAR_2)] public sealed class PopupProductProposal_Costume_Spear_2 : PopupProductProposal;
[Popup(PRODUCT_PROPOSAL_COSTUME_SHAN_2)] public sealed class PopupProductProposal_Costume_Shan_2 : PopupProductProposal;
