/*
 * Shows the clock, battery, stage and idle time over a running battle while sound is muted. Show
 * resets the idle time and the counters, ShowComplete turns the power-saving mode on, and Hide
 * turns it off, saves and sets the volume again. In between, the tick of TimeManager redraws the
 * view through AddIdleTime, while earnings arrive through OnCounterChanged and go to the lines of
 * the matching type. Drags only fade the group until a long enough one ends and closes the popup.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Popups;

/// <summary>The power-saving screen, which counts the battle's earnings. Dragging across it closes it.</summary>
[Popup(ePopupType.POWER_SAVE, Order = PopupOrder.PowerSave)]
public sealed class PopupPowerSave : PopupBase, IDragged
{
    /// <summary>
    /// A drag of this length has faded the group to MinAlpha; closing takes a longer one.
    /// </summary>
    const float closeDistance = 300;
    const int SecondsBetweenCleanings = 10;

    /// <summary>The alpha just before a drag closes the popup.</summary>
    const float MinAlpha = .3f;

    List<PowerSaveCurrencyInfo> listInfo = null!;
    Group groupInfo = null!;
    SceneObject goOnBreakThrough = null!, goOnLoop = null!, goBattery = null!;
    HudUI_CloverBuffView cloverBuff = null!;
    Label txtStage = null!, txtTime = null!, txtHalfOfDay = null!, txtDay = null!, txtIdleTime = null!, txtBattery = null!;
    /// <summary>
    /// The stage whose text is on the label, kept so that the text is built again only when the
    /// stage changes.
    /// </summary>
    SpecStage? shownStage;
    int idleTime;

    static long Gems => ItemSystem.GetAmount((int)eCurrencyType.GEM);

    public override void Show()
    {
        // A second Show while the popup is open would set the idle time and all counters back to
        // zero.
        if (IsOpen) return;
        base.Show();
        idleTime = 0;
        groupInfo.Alpha = 1;
        SoundManager.SetMasterVolume(0, false);
        cloverBuff.Object.SetActive(PDManager.Theme == eGameTheme.NORMAL);
        InitPrevCount();
        UpdateView();
        // The task is discarded, so opening does not wait for the chat command. Hide sends the
        // opposite value.
        if (GuildSystem.HasGuild) _ = GuildChatSystem.Command_PowerSave(false);
    }

    public override void Hide()
    {
        // Keeps a repeated Hide from saving and sending the chat command again.
        if (!IsOpen) return;
        PowerSaveSystem.SetPowerSavingMode(false);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        SoundManager.SetMasterVolume(SoundManager.GetMasterVolume(), false);
        if (GuildSystem.HasGuild) _ = GuildChatSystem.Command_PowerSave(true);
        base.Hide();
    }

    public void OnCounterChanged(ePowerSaveCounterType type, long value)
    {
        foreach (var info in listInfo)
            if (info.type == type) info.Add(value);
    }

    /// <summary>Not needed for a change of the buffs, which the view follows by itself.</summary>
    [PublicAPI]
    public void UpdateCloverBuff() => cloverBuff.UpdateView();

    protected override void ShowComplete()
    {
        PowerSaveSystem.SetPowerSavingMode(true);
        base.ShowComplete();
    }

    protected override void Enabled() => Subscribe(TimeManager.OnTick, AddIdleTime);

    /// <summary>
    /// The fade is linear and stops at MinAlpha: a way of 150 is half of closeDistance and gives an
    /// alpha of 0.65, and from 300 on it stays at 0.3.
    /// </summary>
    void IDragged.Drag(Touch touch) => groupInfo.Alpha = float.Lerp(1, MinAlpha, Math.Min(1, touch.Way.Length() / closeDistance));

    void IDragged.EndDrag(Touch touch)
    {
        if (touch.Way.Length() > closeDistance) OnClickClose();
        else groupInfo.Alpha = 1;
    }

    void InitPrevCount()
    {
        foreach (var info in listInfo) info.Begin();
    }

    /// <summary>
    /// Counts ticks and shows them as seconds, so the idle time is right only if OnTick comes once
    /// a second. Memory is cleaned at 10, 20, 30 and so on.
    /// </summary>
    void AddIdleTime()
    {
        idleTime++;
        UpdateView();
        if (idleTime % SecondsBetweenCleanings == 0) Utils.CleanUpMemory();
    }

    /// <summary>PERF: runs every second of a battle that may last all night, so it makes no strings.</summary>
    void UpdateView()
    {
        var now = Loop.Current.Clock.GetLocalNow();
        txtTime.Write(now, "hh':'mm");
        txtHalfOfDay.TextLocalize(now.Hour < 12 ? "PopupPowerSave_Am" : "PopupPowerSave_Pm");
        txtDay.Write(now, "MM'/'dd'/'yyyy");
        txtIdleTime.Write(TimeSpan.FromSeconds(idleTime), @"hh\:mm\:ss");
        goBattery.SetActive(Application.BatteryLevel >= 0);
        txtBattery.Write(Application.BatteryLevel * 100);
        // The two marks exclude each other, and a climb type other than LOOP or UP hides both.
        goOnLoop.SetActive(StageBattleController.StageClimbType == eStageClimbType.LOOP);
        goOnBreakThrough.SetActive(StageBattleController.StageClimbType == eStageClimbType.UP);
        ShowStage(InGameManager.Battle?.StageData?.SpecStage);
    }

    void ShowStage(SpecStage? stage)
    {
        if (stage != shownStage) txtStage.Text = Utils.GetStageText(stage);
        shownStage = stage;
    }

    /// <summary>The line of one counter.</summary>
    sealed class PowerSaveCurrencyInfo
    {
        public ePowerSaveCounterType type = ePowerSaveCounterType.KILL;

        /// <summary>The item whose format the count takes; 0 for kills.</summary>
        public int itemId = 0;

        SpecItem? item;
        SceneObject goRoot = null!;
        Label txtCount = null!;

        /// <summary>The running total; for gems, the balance at the start.</summary>
        long prevCount;

        bool IsGem => type == ePowerSaveCounterType.GEM;

        /// <summary>
        /// Has to run before the first Add, because it looks up the item and sets the starting
        /// point: the current balance for gems, 0 for the rest.
        /// </summary>
        public void Begin()
        {
            bool isDreamLine = type == ePowerSaveCounterType.DREAM_GOLD;
            // The kill line is shown in every theme. The dream gold line needs the DREAM theme,
            // and the other lines need any theme but that one.
            goRoot.SetActive(type == ePowerSaveCounterType.KILL || isDreamLine == (PDManager.Theme == eGameTheme.DREAM));
            item = itemId == 0 ? null : SpecCall.GetItemById(itemId);
            prevCount = IsGem ? Gems : 0;
            txtCount.Text = "0";
        }

        /// <summary>
        /// For gems the value is ignored and the gain is read from the balance: 500 at the start
        /// and 620 now shows 120, and spending gems lowers it. The other types add up what they are
        /// given, so 3 and then 2 shows 5.
        /// </summary>
        public void Add(long value)
        {
            if (!IsGem) prevCount = Utils.AddUpToMax(prevCount, value);
            if (item is null) txtCount.Write(prevCount, "#,0");
            else txtCount.WriteAmount(item, IsGem ? Gems - prevCount : prevCount);
        }
    }
}
