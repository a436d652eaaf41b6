namespace Thornvale.Game.Ui.Summon;

/// <summary>Any banner in little room: its name, its level and its buttons.</summary>
public sealed class CellSummonView : SummonViewLevelled
{
    Label txtTitle = null!;
    SummonViewBase? _parent;
    SummonData? _bindedData;

    public override SummonData? Record => _bindedData;

    public int AdCount => Object.GetBelow<SummonAdView>()?.Count ?? 0;

    /// <param name="parent">Is drawn anew with the cell.</param>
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
