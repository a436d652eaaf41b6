/*
 * Opens the guild feature and shows the hall of the player's guild. Enter is the way in: it
 * reloads the guild, then shows either this popup or the guild list. While open, the hall redraws
 * from GuildSystem on each guild or raid event, and a change of day updates the check-in and later
 * looks for a season reward. The check-in state lives in the saved guild profile, not in this
 * popup.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The guild hall: the daily check-in and the buttons for the raid, ranking, shop and member list.</summary>
[Popup(ePopupType.GUILD_MAIN)]
public sealed class PopupGuild : PopupBase
{
    /// <summary>Seconds after a day change, so that the server's season has turned too.</summary>
    const float SeasonCheckDelay = 5;

    CellGuildLogo cellLogo = null!, cellBGLogo = null!;
    Label txtGuildName = null!, txtGuildMembers = null!, txtGuildDesc = null!, txtAttendanceValue = null!;
    SceneObject goAttendance = null!, goAttendanceBubble = null!, rtGuildCoinRoot = null!;

    /// <summary>By the boss's attribute, from 1.</summary>
    List<SceneObject> goGuildRaidBG = null!;

    static GuildProfile Profile => PDManager.NormalThemeData.Guild.Profile;

    static int AttendanceCoins => SpecCall.Option(eOption.GUILD_ATTENDANCE_COIN);

    /// <summary>Reloads the player's guild and opens its hall, or the guild list for a player without a guild.</summary>
    public static async GameTask Enter()
    {
        // Must be awaited first, since HasGuild below depends on the reloaded data.
        await GuildSystem.GetGuildInfoByUidAsync();
        if (GuildSystem.HasGuild)
        {
            PopupManager.Show<PopupGuild>();
            return;
        }
        var guilds = await GuildSystem.GetRecommendGuildListAsync(true);
        PopupManager.Show<PopupGuildList>()?.Show(guilds, true);
    }

    public override void Show()
    {
        base.Show();
        Subscribe(GuildSystem.OnEventGuildRefresh, OnEventGuildRefresh);
        Subscribe(GuildSystem.OnEventGuildRaidChanged, OnEventGuildRefresh);
        Subscribe(TimeManager.OnNextDay, UpdateAttendanceInfo);
        // The check-in changes at once on a new day, while the reward check waits out its delay.
        Subscribe(TimeManager.OnNextDay, CheckSeasonRewardDelay);
        UpdateView();
        CheckSeasonReward();
    }

    public void UpdateView()
    {
        // Without a guild the view keeps what it last showed.
        if (GuildSystem.MyGuild is not { } guild) return;
        cellLogo.SetLogo(GuildSystem.GuildLogo);
        cellBGLogo.SetLogo(GuildSystem.GuildLogo);
        txtGuildName.Text = guild.Name;
        txtGuildDesc.Text = guild.Description.LocalizeBotPhrase();
        txtGuildMembers.Text = $"{GuildSystem.MyGuildMembers.Count}/{guild.MaxMemberCount}";
        // Attributes count from 1 and the list from 0, so attribute 3 shows entry 2. With no raid
        // or boss known, the first background is shown.
        goGuildRaidBG.ShowOnly((GuildSystem.GuildRaidInfo?.bossSpec?.attribute ?? 1) - 1);
        UpdateAttendanceInfo();
    }

    public void OnEventGuildRefresh() => UpdateView();

    public void UpdateAttendanceInfo()
    {
        goAttendance.SetActive(Profile.AttendanceReceived);
        goAttendanceBubble.SetActive(!Profile.AttendanceReceived);
        txtAttendanceValue.Text = $"{AttendanceCoins}";
    }

    public void OnClickGuildRanking() => PopupManager.Show(ePopupType.GUILD_RANKING);

    public void OnClickGuildRaid() => PopupManager.Show(ePopupType.GUILD_RAID);

    public void OnClickGuildShop() => PopupManager.Show(ePopupType.GUILD_SHOP);

    public async GameTask OnClickGuildInfo()
    {
        // The info popup reads the guild from GuildSystem and does not open without one, so the
        // reload has to finish before it is shown.
        await GuildSystem.TryReload();
        UpdateView();
        PopupManager.Show(ePopupType.GUILD_INFO);
    }

    public void OnClickGuildCheckIn()
    {
        // A second check-in on the same day only shows a toast and sends no request.
        if (Profile.AttendanceReceived) GuildTexts.Toast("PopupGuild_AttendanceAlready");
        else _ = TryCheckIn();
    }

    public async GameTask TryCheckIn()
    {
        if (await GuildSystem.Attendance())
        {
            // Set and saved only after the request has succeeded, so a failed check-in can be
            // tried again.
            Profile.AttendanceReceived = true;
            PDManager.RequestSave(eUserData.Guild);
            SoundManager.PlaySFX(SFX.sfx_reward);
            DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, (int)eCurrencyType.GUILD_COIN, AttendanceCoins, goAttendance.WorldPosition,
                rtGuildCoinRoot);
        }
        // Runs after a failure too, so the red dot and the bubble match the profile either way.
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GUILD);
        UpdateAttendanceInfo();
    }

    public static void CheckSeasonReward() => _ = GuildSystem.CheckAndShowSeasonReward();

    public void CheckSeasonRewardDelay() => StartRoutine(CheckLater(), nameof(CheckLater));

    static IEnumerator<Pause> CheckLater()
    {
        yield return Pause.RealSeconds(SeasonCheckDelay);
        CheckSeasonReward();
    }
}
