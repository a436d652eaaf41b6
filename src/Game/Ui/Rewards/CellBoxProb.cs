/*
 * Fills one row of PopupBoxProbView, which hands over the probability as finished text, and
 * activates the row only after its contents are set.
 */
namespace Thornvale.Game.Ui.Rewards;

/// <summary>One possible reward of a box, with its probability.</summary>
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
