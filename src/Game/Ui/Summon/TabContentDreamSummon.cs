/*
 * Hosts one dream equipment view, initialised again on each opening, and an odds table that stays
 * hidden until it is asked for.
 */
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Summon;

/// <summary>The summon page of the dream mode.</summary>
[TabContent(eTabMenuType.DREAM_SUMMON)]
public sealed class TabContentDreamSummon : TabContentMuffling
{
    SummonViewDreamEquipment summonView = null!;
    SummonProbabilityTableView probView = null!;

    public override void Open()
    {
        base.Open();
        summonView.Init();
        probView.Object.SetActive(false);
    }

    public override void Close()
    {
        base.Close();
        probView.Object.SetActive(false);
    }

    public void OnClickProb()
    {
        // Without a record the click does nothing; otherwise the odds shown are those of the
        // record's current level.
        if (summonView.Record is { } record) probView.Show(record.SummonType, record.Level);
    }
}
