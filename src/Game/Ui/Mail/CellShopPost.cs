/*
 * Titles a post after the shop product it delivers and adds a toast to the claim.
 */
namespace Thornvale.Game.Ui.Mail;

/// <summary>A post that delivers a shop product.</summary>
public sealed class CellShopPost : CellPost
{
    public override void Init(UserPostList post)
    {
        // Has to run first: it sets PostInfo, from which ItemInfo is read below.
        base.Init(post);
        // The first item with a shop row names the post.
        var product = ItemInfo.Select(static item => SpecCall.GetSpecShopForItemID(item.type)).FirstOrDefault(static row => row is not null);
        txtName.Text = product is null ? "" : "Shop_Post_PackageDesc".Localize(product.product_id!.Localize());
    }

    protected override void Present(List<RewardData> rewards)
    {
        PopupManager.ShowToast("Shop_Post_Read_Success".Localize());
        if (rewards.Count > 0) PopupPostBox.ShowRewards(rewards);
    }
}
