/*
 * Supplies a list of a thousand rows on demand and counts presses of Gather. Start makes this
 * object the list's source, and the list then asks it for the count, sizes and cells.
 */
using Thornvale.Engine.Screens;

namespace Thornvale.Desktop.Sample;

/// <summary>Words in five scripts, a thousand rows and a button to hold down.</summary>
sealed class SampleValley : Component, ICellSource
{
    const int Steps = 1000;

    public ScrollView scrollSteps = null!;
    public SampleStep cellStep = null!;
    public Label txtAcorns = null!;
    int acorns;

    protected override void Start()
    {
        scrollSteps.Get<CellList>()!.Source = this;
        txtAcorns.Text = "0";
    }

    public void Gather()
    {
        // The invariant culture groups by commas everywhere: 1234 shows as 1,234.
        txtAcorns.Text = (++acorns).ToString("#,0", System.Globalization.CultureInfo.InvariantCulture);
        Loop.Current.Sounds.Play("sfx_coin_get");
    }

    public int CountCells(CellList list) => Steps;

    public float SizeOf(CellList list, int index) => 52;

    public Component CellOf(CellList list, int index)
    {
        var cell = list.Take(cellStep);
        // Set on each call, so the text fits whichever cell Take returns; index 0 reads "Step 1".
        cell.txtName.Text = $"Step {index + 1}";
        return cell;
    }
}
