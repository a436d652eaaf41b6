using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Summon;

/// <summary>A compact view of any summon record: its name, level and buttons.</summary>
[PublicAPI]
public sealed class CellSummonView : SummonViewLevelled
{
    Label txtTitle = null!;
    SummonViewBase? _parent;
    SummonData? _bindedData;

    public override SummonData? Record => _bindedData;

    public int AdCount => Object.GetBelow<SummonAdView>()?.Count ?? 0;

    /// <param name="parent">Redrawn together with the cell.</param>
    public void Init(SummonViewBase? parent, SummonData bindedData)
    {
        (_parent, _bindedData) = (parent, bindedData);
        Init();
    }

    protected override void Draw(SummonData record)
    {
        base.Draw(record);
        txtTitle.Text = record.Spec?.name ?? "";
        _parent?.UpdateView();
    }
}
