/*
 * Shows the advert offers of one summon type and keeps their availability current. Show stores the
 * type and offers, binds the buttons and runs CheckAdTimer, which the quarter tick repeats while
 * the view is enabled. The three lists share one index per offer, so the substitutes and labels
 * must be at least as many as the buttons.
 */
using Thornvale.Game.Systems.Summon;

namespace Thornvale.Game.Ui.Summon;

/// <summary>The advert summon buttons. An unavailable button is replaced by its cooldown or the daily limit message.</summary>
public sealed class SummonAdView : Component
{
    List<ButtonSummon> listButtonSummonAd = null!;
    List<SceneObject> listButtonSummonAdDis = null!;
    List<Label> listTextSummonAdLeftTime = null!;

    /// <summary>Optional; a view without it ignores the daily limit.</summary>
    Label? txtAdSummonCount = null;

    List<SpecSummonCost> offers = [];
    eSummonType type;

    public int Count => listButtonSummonAd.Count;

    protected override void Enabled() => Subscribe(TimeManager.OnQuarterTick, CheckAdTimer);

    public void Show(SummonData record, Action onSummon)
    {
        type = record.SummonType;
        offers = SummonSystem.GetOffers(type, isAd: true);
        ButtonSummon.Bind(listButtonSummonAd, record, isAd: true, onSummon);
        // Has to follow Bind, which activates each button that has an offer, even one on cooldown.
        CheckAdTimer();
    }

    public void CheckAdTimer()
    {
        int left = SummonSystem.GetSummonAdLeftCount(type);
        txtAdSummonCount?.Text = $"{left}/{SummonSystem.GetSummonAdMaxCount(type)}";
        for (int i = 0; i < Count; i++)
        {
            bool isSold = i < offers.Count;
            // Null means nothing to explain: no offer, which hides both button and substitute, or
            // an offer that is ready. The daily limit takes precedence over a cooldown.
            string? reason = !isSold ? null
                : left < 1 && txtAdSummonCount is not null ? "PopupSummon_Ad_No_Avail".Localize()
                : SummonSystem.GetAdTimer(offers[i])?.LeftTimeString;
            listButtonSummonAd[i].ActiveAdButton(isSold && reason is null);
            listButtonSummonAdDis[i].SetActive(reason is not null);
            listTextSummonAdLeftTime[i].Text = reason ?? "";
        }
    }
}
