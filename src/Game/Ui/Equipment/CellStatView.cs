using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The name of a stat and a value of it.</summary>
public sealed class CellStatView : Component
{
    Label txtTitle = null!;
    RisingNumber txtValue = null!;
    Image? imgIcon = null;

    public void InitCell(eStat stat, double value)
    {
        txtTitle.TextLocalize(stat.NameKey());
        txtValue.Show(value, (label, shown) => label.Text = stat.Write(shown));
        imgIcon?.Picture = ResourceManager.GetSprite("UI_Training_" + stat.ToEnumString());
    }

    /// <inheritdoc cref="RisingNumber.CountTo"/>
    public void UpdateView(double value, float seconds = RisingNumber.CountTime) => txtValue.CountTo(value, seconds);
}
