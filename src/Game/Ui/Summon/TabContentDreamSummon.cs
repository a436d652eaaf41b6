namespace Thornvale.Game.Ui.Summon;

/// <summary>The page of the dream's only banner.</summary>
public sealed class TabContentDreamSummon : TabContentBase
{
    SummonViewDreamEquipment summonView = null!;
    SummonProbabilityTableView probView = null!;

    public override void Open()
    {
        base.Open();
        summonView.Init();
        probView.Object.SetActive(false);
        SoundManager.OnLowpass();
    }

    public override void Close()
    {
        base.Close();
        probView.Object.SetActive(false);
        SoundManager.OffLowpass();
    }

    public void OnClickProb()
    {
        if (summonView.Record is { } record) probView.Show(record.SummonType, record.Level);
    }
}
