/*
 * Loads the unread posts and spreads them over two cell lists under one root, purchases and the
 * rest. A successful claim in a cell calls UpdateView, so the mailbox is loaded anew instead of
 * being patched in place. Claiming all takes its posts from the second list and then reloads in
 * the same way.
 */
using Thornvale.Game.Systems.Mail;

namespace Thornvale.Game.Ui.Mail;

/// <summary>The unread posts as the server lists them, purchases first.</summary>
public sealed class PostPostBoxView : Component
{
    readonly List<CellShopPost> listShopCell = [];
    readonly List<CellPost> listCell = [];

    SceneObject trCellRoot = null!, goClaimAll = null!, goEmpty = null!;
    Label txtClaimAllAmount = null!;

    public void UpdateView() => _ = Init();

    public async GameTask Init()
    {
        // Both stay hidden during the load, so neither shows the state of the previous list.
        goClaimAll.SetActive(false);
        goEmpty.SetActive(false);
        // Null closes the mailbox, whereas an empty list is a valid answer that shows the empty
        // sign.
        if (await Mailbox.Load() is not { } unread)
        {
            PopupManager.Hide(ePopupType.POST_BOX);
            return;
        }

        // All cells are taken anew, which keeps the purchases on top.
        Fill(listShopCell, [], ePoolUIType.Slot_PostBox_Shop);
        Fill(listCell, [], ePoolUIType.Slot_PostBox);
        Fill(listShopCell, unread.FindAll(IsPurchase), ePoolUIType.Slot_PostBox_Shop);
        Fill(listCell, unread.FindAll(static post => !IsPurchase(post)), ePoolUIType.Slot_PostBox);
        goEmpty.SetActive(unread.Count == 0);
        goClaimAll.SetActive(unread.Count > 0);
        txtClaimAllAmount.Text = $"{unread.Count}";
    }

    public void OnClickReadAll() => _ = ClaimAll();

    /// <summary>Purchases are claimed only one by one.</summary>
    public async GameTask ClaimAll()
    {
        // Null or an empty reward list opens no popup, but the list is reloaded in either case.
        if (await Mailbox.ClaimAll(listCell.ConvertAll(static cell => cell.PostInfo)) is { Count: > 0 } rewards) PopupPostBox.ShowRewards(rewards);
        UpdateView();
    }

    void Fill<T>(List<T> cells, List<UserPostList> posts, ePoolUIType template) where T : CellPost
    {
        Utils.SetCellListSize(cells, posts.Count, trCellRoot, template);
        foreach (var (cell, post) in cells.Zip(posts))
        {
            cell.Init(post);
            cell.OnRead = UpdateView;
        }
    }

    /// <summary>
    /// The post type is text and is compared with the enum's member names, so renaming a member
    /// changes which posts match.
    /// </summary>
    static bool IsPurchase(UserPostList post) => post.PostType is nameof(ePostBoxType.PURCHASE_REWARD) or nameof(ePostBoxType.FREE_COIN_PURCHACE_REWARD);
}
