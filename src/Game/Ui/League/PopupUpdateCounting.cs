using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.League;

/// <summary>Counts down to the end of a season's aggregation, and then closes.</summary>
[Popup(ePopupType.MARTIALARTS_UPDATE_COUNTING)]
public sealed class PopupUpdateCounting : PopupBase
{
    Label txtTitle = null!, txtLeftTime = null!;

    public override void Show()
    {
        base.Show();
        txtTitle.Text = $"{"MartialArtsDungeon_Stage_Title".Localize()} {"MartialArts_Season_Total".Localize()}";
    }

    /// <param name="time">The end of the aggregation. Whole days until then are not shown.</param>
    public void SetLeftSecond(DateTime time) => StartRoutine(CountTo(time), nameof(CountTo));

    public override void OnClickClose()
    {
        StopRoutine(nameof(CountTo));
        base.OnClickClose();
    }

    IEnumerator<Pause> CountTo(DateTime time)
    {
        for (var left = time - TimeManager.Now; left > TimeSpan.Zero; left = time - TimeManager.Now)
        {
            txtLeftTime.Text = $"{left:hh\\:mm\\:ss}";
            yield return Pause.RealSeconds(1);
        }
        OnClickClose();
    }
}
