using Thornvale.Game.Net;
using Thornvale.Game.RedDots;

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
        goClaimAll.SetActive(false);
        goEmpty.SetActive(false);
        RedDotManager.SetRedDot("MENU/POSTBOX/POSTBOX", await NetworkManager.RequestPostChecker(true) > 0);
        if (await NetworkManager.RequestPostList() is not (true, { } posts))
        {
            PopupManager.Hide(ePopupType.POST_BOX);
            return;
        }

        var unread = posts.FindAll(static post => post.IsRead == 0);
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
        var cells = listCell.FindAll(static cell => cell.PostInfo.isRead != 1);
        var items = cells.SelectMany(static cell => cell.ItemInfo).GroupBy(static item => item.type)
            .Select(static same => new UserPostItemInfo(same.Key, 0, same.Sum(static item => item.count))).ToList();
        var ids = cells.ConvertAll(static cell => cell.PostInfo.id);
        if (await NetworkManager.RequestPostReadAll([.. ids]))
        {
            foreach (var (cell, id) in cells.Zip(ids)) cell.MarkRead(id);
            if (PostItems.Grant(items) is { Count: > 0 } rewards) PostItems.Present(rewards);
            _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        }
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

    static bool IsPurchase(UserPostList post) => post.PostType is nameof(ePostBoxType.PURCHASE_REWARD) or nameof(ePostBoxType.FREE_COIN_PURCHACE_REWARD);
}
