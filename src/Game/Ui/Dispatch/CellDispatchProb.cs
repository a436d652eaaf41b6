/*
 * Shows one item with its icon, name and count, next to a probability text that the caller has
 * already formatted.
 */
namespace Thornvale.Game.Ui.Dispatch;

public sealed class CellDispatchProb : Component
{
    Image imgItem = null!;
    Label txtName = null!, txtCount = null!, txtProb = null!;

    public void Init(int id, long count, string probString)
    {
        imgItem.Picture = ResourceManager.GetItemIcon(id, isGetThumbnailIfCan: true);
        txtName.TextLocalize(SpecCall.GetItemById(id)?.name_key);
        txtCount.Text = "x" + Utils.GetThousandCommaText(count);
        txtProb.Text = probString;
    }
}
