namespace Thornvale.Game.Ui.Summon;

/// <summary>One kind of card and its chance.</summary>
public sealed class SummonMonsterCardProbabilityTableSlot : Component
{
    Label txtCardName = null!, txtProb = null!;

    public int SubType { get; set; }

    public void SetData(string probText)
    {
        txtCardName.TextLocalize($"ItemName_Card_{SubType}");
        txtProb.Text = probText;
    }
}
