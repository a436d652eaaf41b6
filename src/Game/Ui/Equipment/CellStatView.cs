using JetBrains.Annotations;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>A row with a stat's name and value.</summary>
public sealed class CellStatView : Component
{
    Label txtTitle = null!;
    RisingNumber txtValue = null!;
    Image? imgIcon = null;

    /// <summary>Set by the template: "+" where the value is a bonus.</summary>
    string prefix = "";

    Func<string>? _func;
    string _subText = "";

    public void InitCell(eStat stat, double value)
    {
        txtTitle.TextLocalize(stat.NameKey());
        txtValue.Show(value, (label, shown) => label.Text = prefix + stat.Write(shown));
        imgIcon?.Picture = ResourceManager.GetSprite("UI_Training_" + stat.ToEnumString());
    }

    /// <summary>For a value that the caller formats. <see cref="UpdateView()"/> reads it again.</summary>
    /// <param name="subText">Appended to the value.</param>
    [PublicAPI]
    public void InitCell(string title, string subText, Func<string>? func)
    {
        (txtTitle.Text, _subText, _func) = (title, subText, func);
        UpdateView();
    }

    public void UpdateView() => txtValue.Get<Label>()!.Text = _func?.Invoke() + _subText;

    /// <inheritdoc cref="RisingNumber.CountTo"/>
    public void UpdateView(double value, float seconds = RisingNumber.CountTime) => txtValue.CountTo(value, seconds);
}
