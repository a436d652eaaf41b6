using Thornvale.Game.Systems.Mail;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Mail;

/// <summary>One post with its items and its claim button.</summary>
public class CellPost : Component
{
    protected Label txtName = null!;

    List<CellItemView> listItemView = null!;

    /// <summary>Called after a successful claim.</summary>
    public Action? OnRead { get; set; }

    public UserPostInfo PostInfo { get; private set; } = null!;
    public List<UserPostItemInfo> ItemInfo => PostInfo.Items;

    /// <summary>Items beyond the number of reward cells are granted but not shown.</summary>
    public virtual void Init(UserPostList post)
    {
        PostInfo = new UserPostInfo(post);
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
        var onRead = OnRead;
        if (await Mailbox.Claim(PostInfo) is not { } rewards) return;
        Present(rewards);
        onRead?.Invoke();
    }

    protected virtual void Present(List<RewardData> rewards)
    {
        PopupPostBox.ShowRewards(rewards)?.ShowCostumesLater(rewards);
    }
}
