/*
 * Writes the time left until the league season's end into a label, falling back to a blank or a
 * season text.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.League;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>The time until the season of the martial-arts league ends.</summary>
[PublicAPI]
public sealed class ServerEventScheduleTimer : Countdown
{
    public enum eEventType { MartialArts = 0 }

    public eEventType type { get; set; }

    DateTime? End => type == eEventType.MartialArts ? MartialArtsManager.LeagueEndDate : null;

    /// <summary>
    /// No end date gives an empty text; 90 seconds left shows the formatted time, 0 or less the
    /// season text.
    /// </summary>
    public override void CheckTimer() => txtTimer.Text = End is not { } end ? ""
        : SecondsUntil(end) is > 0 and var seconds ? Utils.GetLeftTime(seconds)
        : "MartialArts_Season_Total".Localize();
}
