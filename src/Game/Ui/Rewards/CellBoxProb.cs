namespace Thornvale.Game.Ui.Rewards;

/// <summary>One thing that a box may hold.</summary>
public sealed class CellBoxProb : Component
{
    Image imgItem = null!;
    Label txtCount = null!, txtProb = null!;

    public void Init(int id, long count, string probString)
    {
        imgItem.Picture = ResourceManager.GetItemIcon(id, isGetThumbnailIfCan: true);
        txtCount.Text = "x" + Utils.GetThousandCommaText(count);
        txtProb.Text = probString;
        Object.SetActive(true);
    }
}
