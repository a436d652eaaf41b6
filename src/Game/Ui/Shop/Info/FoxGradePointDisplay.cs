using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Shows the fox grade points that come with a product.</summary>
[PublicAPI]
public sealed class FoxGradePointDisplay : Component
{
    Label txtPoint = null!;

    /// <summary>0 for none.</summary>
    public int shopId { get; set; }

    [PublicAPI]
    public void SetShopId(int id)
    {
        shopId = id;
        UpdateView();
    }

    public void UpdateView()
    {
        if (shopId != 0) txtPoint.Text = $"+{SpecCall.GetSpecShop(shopId)!.fox_grade_exp}";
    }

    protected override void Enabled() => UpdateView();
}
