/*
 * Writes the time left until a moment chosen by Type into a label. Enabling computes that moment
 * and draws it; after that each tick only redraws, and each new day computes it again. Type must
 * therefore be set before the component is enabled, or InitStandardTime called after a change.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.League;
using Thornvale.Game.Systems.Raid;
using static Thornvale.Game.Ui.Shop.PeriodLeftTimeTimer.ePeriodLeftTimeType;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Counts down to the next daily, weekly or monthly reset, or to the end of a timed content.</summary>
public sealed class PeriodLeftTimeTimer : Component
{
    public enum ePeriodLeftTimeType
    {
        Daily_Long = 0,
        Weekly = 1,
        Monthly = 2,
        Daily_Jewel = 3,
        Summon_Special_Costume = 4,
        Daily_Short = 5,
        MartialArts_Season = 6,
        Hunt_Pass = 7,
        Guild_Raid = 8,
        Boss_Raid = 9,
    }

    /// <summary>
    /// A snapshot: a date that changes at its source is not seen before the next InitStandardTime.
    /// </summary>
    DateTime _standardTime;

    /// <summary>By default the label on the same element.</summary>
    public Label? txtLeftTime { get; set; }

    public ePeriodLeftTimeType Type { get; set; }

    /// <summary>The day part, with its trailing blank, and the clock. Never less than zero.</summary>
    public static (string Days, string Clock) Split(TimeSpan left)
    {
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        // The clock holds only the hours within a day, so the days go separately: 26 hours give
        // the text for 1 day and 02:00:00, while 5 hours give an empty day part.
        return (left.Days >= 1 ? "Shop_Period_LeftTime_Day".Localize(left.Days) + " " : "", $"{left:hh\\:mm\\:ss}");
    }

    /// <summary>
    /// Hunt_Pass takes the default. Without a league or guild raid date the moment is now, which
    /// leaves nothing to count.
    /// </summary>
    public void InitStandardTime() => _standardTime = Type switch
    {
        Daily_Long or Daily_Short => PDManager.Data.Purchase.NextDays,
        Weekly => PDManager.Data.Purchase.NextWeekDays,
        Monthly => PDManager.Data.Purchase.NextMonthDays,
        Daily_Jewel => (PDManager.Data.DailyJewel.EndDay * TimeSpan.SecondsPerDay).ToDateTime(),
        Summon_Special_Costume => PDManager.Data.Summon.GetPickUpEndDate(),
        MartialArts_Season => MartialArtsManager.LeagueEndDate ?? TimeManager.Now,
        Guild_Raid => GuildSystem.GuildRaidInfo?.endDate ?? TimeManager.Now,
        Boss_Raid => BossRaidSystem.EndDate,
        _ => TimeManager.Tomorrow,
    };

    /// <summary>
    /// The texts are format patterns for TextOf, which passes the day part and the clock, or a
    /// single text for Hunt_Pass.
    /// </summary>
    public string GetLocalizedDesc() => Type switch
    {
        Daily_Long or Weekly or Monthly => "Shop_Period_LeftTime_Title".Localize(),
        Daily_Jewel => "Shop_Period_LeftTime_Daily_Jewel".Localize(),
        Hunt_Pass => "Pass_Hunt_Desc_LeftTime".Localize(),
        _ => "{0} {1}",
    };

    public void UpdateTime() => (txtLeftTime ??= Get<Label>())!.Text = TextOf(_standardTime - TimeManager.Now);

    protected override void Enabled()
    {
        Restart();
        Subscribe(TimeManager.OnTick, UpdateTime);
        Subscribe(TimeManager.OnNextDay, Restart);
    }

    void Restart()
    {
        InitStandardTime();
        UpdateTime();
    }

    string TextOf(TimeSpan left)
    {
        // A raid that is over shows dashes; the other types stop at zero.
        if (left < TimeSpan.Zero)
        {
            if (Type is Guild_Raid or Boss_Raid) return "--:--:--";
            left = TimeSpan.Zero;
        }
        if (Type == Hunt_Pass) return string.Format(GetLocalizedDesc(), $"{"Common_Hour".Localize(left.Hours)} {"Common_Minute".Localize(left.Minutes)}");

        var (days, clock) = Split(left);
        // Boss_Raid writes its days as a plain number with D, not with the localized text.
        return string.Format(GetLocalizedDesc(), Type == Boss_Raid && left.Days >= 1 ? $"{left.Days}D " : days, clock);
    }
}
