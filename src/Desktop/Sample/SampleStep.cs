/*
 * Holds the label of one row, which SampleValley fills in CellOf.
 */
using Thornvale.Engine.Screens;

namespace Thornvale.Desktop.Sample;

sealed class SampleStep : Component
{
    public Label txtName = null!;
}
