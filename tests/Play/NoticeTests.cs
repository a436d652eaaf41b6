/*
 * Checks what reaches the player unasked during a battle: the power counter, lane messages, buff
 * marks, the hero's speech bubbles, the way out of the pause and camera effects. Each test enters
 * the game through the inherited Run, brings about one cause and advances game time with Play or
 * Until before it looks at the scene. State sits in the game's static managers, so the order of
 * steps inside a test matters. HeroSays serves the tests that wait for speech.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests;

/// <summary>Notices that appear over the battle automatically.</summary>
public sealed class NoticeTests : PlayTest
{
    [Fact]
    public void Power_counts_up_to_what_it_has_become_and_goes() => Run(game =>
    {
        game.Enter();
        game.Play(3);
        PopupManager.ShowTotalPower();
        // Power has not changed since the start, so the request opens nothing. The upgrades below
        // make the same call open the popup.
        Assert.False(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));

        var attack = PDManager.Data.Train.GetTrain(0, eStat.atk_power)!;
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        for (int i = 0; i < 20; i++) Assert.True(attack.TryUpgrade());
        PopupManager.ShowTotalPower();
        var count = PopupManager.CheckAndGetPopUp(ePopupType.HERO_TOTAL_POWER)!.Object.FindBelow("txtCurrent")!.Get<Label>()!;
        string power = Utils.GetAlphabetText(InGameManager.Hero!.StatModule.GetTotalPower());
        // Read before a frame is played, while the label still shows a number on its way to the
        // final power.
        Assert.NotEqual(power, count.Text);
        game.Play(.6);
        // After .6 seconds the final text stands but the label still runs. Two more seconds must
        // end it.
        Assert.Equal((true, power), (count.IsRunning, count.Text));
        game.Play(2);
        Assert.False(count.IsRunning);
    });

    [Fact]
    public void New_level_is_told_in_the_lane_while_a_page_is_open() => Run(game =>
    {
        game.Enter();
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        var popup = PopupManager.Show<PopupLevelUp>()!;
        popup.SetData(12);
        game.Play(.3);
        // While the page covers the battle the popup holds this one label. After Back the same
        // popup object must still tell the level.
        Assert.Equal(["Level 12!"], popup.Object.GetAllBelow<Label>().Select(static label => label.Text));
        game.Mouse.Back();
        Assert.Contains("12", popup.Object.GetAllBelow<Label>().Select(static label => label.Text));
    });

    [Fact]
    public void A_defeat_behind_a_page_is_shown_before_other_notices() => Run(game =>
    {
        game.Enter();
        game.Until(static () => InGameUI.IsFighting, "the fight");
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        InGameManager.Hero!.ForceKill();
        game.Until(static () => PopupManager.IsOpened(ePopupType.ISLAND_ALARM), "the alarm");
        // The toast comes after the alarm and is long on purpose, so that it competes for the
        // whole lane.
        PopupManager.ShowToast("This notice is long enough to fill the whole lane, even when it is broken into two lines", eToastType.GUIDE_MISSION);
        game.Play(.3);

        // Single also fails if two messages are visible at once. Messages waiting their turn are
        // told apart by an alpha of 0.
        var shown = game.Loop.Scene.Root.GetAllBelow<LaneMessage>().Single(static message => message.Get<Group>()!.Alpha > 0);
        Assert.True(shown.Object.FindBelow("goUrgent")!.IsActive);
    });

    [Fact]
    public void Clover_marks_show_a_newcomer_which_buffs_work() => Run(game =>
    {
        game.Enter();
        var marks = LobbyUI.Instance!.Object.GetBelow<HudUI_CloverBuffView>()!.Object;
        Assert.False(ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.CLOVER_BUFF));
        Assert.NotEmpty(marks.GetAllBelow<Image>());
    });

    [Fact]
    public void Hero_greets_a_player_who_comes_back()
    {
        // The first run is closed properly after ten seconds. The second starts on the same
        // machine and therefore meets a returning player.
        Run(static game =>
        {
            game.Enter();
            game.Play(10);
            game.Close();
        });
        Run(static game =>
        {
            game.Enter();
            game.Until(static () => HeroSays("SECOND_TIME_GREETING"), "a greeting");
        });
    }

    [Theory, InlineData("QUEST"), InlineData("ALBUM")]
    public void Hero_reminds_of_what_has_waited_for_a_minute(string waiting) => Run(game =>
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        // The wait below may last 120 seconds without any input, so automatic power saving is kept
        // out of it.
        PowerSaveSystem.useAutoPowerSave = false;
        FastForward.GoToMission(61); // the quest of the day's first visit is done by itself
        // The album needs something to collect: all materials of its first entry are obtained and
        // raised until AddLevel refuses. The quest case needs no such step.
        if (waiting == "ALBUM")
            foreach (var material in PDManager.Data.Album.DicItems.Values.First().ListMaterial) Grow(material.itemData);
        // Taken after the preparation, so that only the waiting itself is measured.
        double start = Time.Total;

        game.Until(() => HeroSays("CHECK_" + waiting), "a reminder", 120);

        // Until bounds the reminder from above at 120 seconds, and this bounds it from below at
        // 60.
        Assert.True(Time.Total - start > 60);

        static void Grow(IItemData item)
        {
            ItemSystem.AddItem(item.Id, 1, "test", "test");
            while (((IItemLevelUpHandler)item).AddLevel()) { }
        }
    });

    [Fact]
    public void Leaving_by_the_pause_lets_the_time_run_and_leads_to_the_stage() => Run(game =>
    {
        game.Enter();
        game.Play(1);
        var left = InGameManager.Battle;
        PopupManager.Show(ePopupType.PAUSE);
        Assert.Equal(0, Time.Scale);

        game.Mouse.Tap("PopupPause_Exit".Localize());
        // IsFighting may still hold for the battle being left, so the wait also asks for a
        // different battle object.
        game.Until(() => !ReferenceEquals(InGameManager.Battle, left) && InGameUI.IsFighting, "the stage", 10);

        Assert.Equal((eBattleMode.STAGE, 0), (InGameManager.BattleMode, PopupManager.StackCount));
    });

    [Fact]
    public void Broken_glass_heals_under_the_noise() => Run(game =>
    {
        game.Enter();
        game.Play(1);
        CameraManager.BreakEffect(1);
        CameraManager.NoiseEffectOn(.5f);
        game.Play(1.6);
        // After 1.6 seconds the glass is back at 0 although the noise, started after it, still
        // stands at 1.
        Assert.Equal((0, 1), (CameraManager.MainCam.Filters.BrokenGlass, CameraManager.MainCam.Filters.NoiseBlur));
    });

    /// <summary>
    /// Recognizes speech by its text, not by a key: the bubble's label is looked up in what the
    /// localization gives for the topic. CHECK_QUEST, for example, searches under
    /// R_AutoSpeech_CHECK_QUEST_.
    /// </summary>
    static bool HeroSays(string topic) => FXSpeechBubble.ListSpeechBubble.Any(bubble =>
        SpecDataManager.Instance!.GetLocalizeTextInclude($"R_AutoSpeech_{topic}_").Contains(bubble.Object.GetBelow<Label>()?.Text));
}
