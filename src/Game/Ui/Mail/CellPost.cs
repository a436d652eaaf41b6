using Thornvale.Game.Net;
using Thornvale.Game.Ui.Passes;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Mail;

/// <summary>One post with its items and its claim button.</summary>
public class CellPost : Component
{
    protected Label txtName = null!;

    List<CellItemView> listItemView = null!;

    /// <summary>Called after a successful claim.</summary>
    public Action? OnRead { get; set; }

    public UserPostInfo PostInfo { get; private set; }
    public List<UserPostItemInfo> ItemInfo { get; private set; } = [];

    /// <summary>Items beyond the number of reward cells are granted but not shown.</summary>
    public virtual void Init(UserPostList post)
    {
        (PostInfo, ItemInfo) = (new UserPostInfo(post.Id, post.IsRead), PostItems.Parse(post.Item));
        txtName.Text = post.Message;
        foreach (var (i, cell) in listItemView.Index())
        {
            cell.Object.SetActive(i < ItemInfo.Count);
            if (i < ItemInfo.Count) cell.InitCell(eItemCellViewType.REWARD, new RewardData(ItemInfo[i].type, ItemInfo[i].count));
        }
    }

    public void OnClickRead()
    {
        if (PostInfo.isRead != 1) _ = GiveItem();
    }

    public async GameTask GiveItem()
    {
        // The cell may go back to the pool while the server answers.
        var (post, items, onRead) = (PostInfo, ItemInfo, OnRead);
        if (await NetworkManager.RequestPostRead(post.id))
        {
            MarkRead(post.id);
            Present(PostItems.Grant(items));
            onRead?.Invoke();
        }
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
    }

    /// <summary>Blocks another claim until the list is reloaded. The server would accept it, and the items would be granted twice.</summary>
    public void MarkRead(int postId)
    {
        if (PostInfo.id == postId) PostInfo = PostInfo with { isRead = 1 };
    }

    protected virtual void Present(List<RewardData> rewards)
    {
        var popup = PostItems.Present(rewards);
        var costumes = rewards.FindAll(static reward => reward.Spec.main_type == eItemMainType.COSTUME);
        if (costumes.Count > 0) popup?.AddCloseAction(() => CostumeChoice.ShowResult(costumes));
    }
}
