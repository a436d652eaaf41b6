/*
 * Shows what is left of the current phase's health, and which look the boss has. Init dresses the
 * thumbnails, and UpdateProgressSlider then recalculates the bar from the race's damage and phase.
 * DoFillUp animates the bar back to full, and while that runs the regular updates stand aside.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The health of the raid boss's current phase. Its battle is a <see cref="Thornvale.Game.Battle.Modes.BreakBattleController"/> and an <see cref="IPhasedDamageRace"/>.</summary>
[InfoBar(eBattleMode.BOSSRAID)]
public sealed class BossRaidInfoBar() : DamageRaceInfoBar(eBattleMode.BOSSRAID)
{
    /// <summary>
    /// The phase number that counts as victory; the bar stays visible at the end of battle only in
    /// this phase.
    /// </summary>
    const int Defeated = 3;
    const float FillUpSeconds = 1.2f;

    SceneObject goBreakBar = null!;

    protected override string Title => "BossRaid_Dungeon_Title".Localize();

    protected override eDungeonType? PauseDescription => eDungeonType.BOSSRAID;

    protected override bool CanPause => Battle.State != eBattleState.END;

    bool IsFillingUp => Tweens.IsPlaying(Motion(ProgressTween));

    public override void Init()
    {
        foreach (var (i, thumbnail) in goBossThumbnail.Index())
        {
            var view = thumbnail.Get<FigureView>()!;
            view.TryShow(BossRaidBoss.FigureOf(BossRaidSystem.CurrBossSpec));
            // The looks are named from 1, so thumbnail 0 wears "1" and thumbnail 1 wears "2".
            view.Puppet.Wear($"{i + 1}");
        }
        base.Init();
    }

    public override void UpdateProgressSlider()
    {
        // An update during the refill would overwrite the animated share, so everything here waits
        // until the tween ends.
        if (IsFillingUp) return;

        var raid = (IPhasedDamageRace)Race;
        UpdateThumbnail();
        // Any end empties it, which would look like a victory over a dragon that still stands.
        bool isShown = Battle.State != eBattleState.END || raid.CurPhase == Defeated;
        trHpBar.Object.SetActive(isShown);
        goBreakBar.SetActive(isShown);
        ShowBreak(fills: false, eOption.DUNGEON_BOSS_RAID_BREAK_PAUSE_TIME);
        // In these three cases the damage says nothing about a living phase, so the bar is
        // emptied.
        if (Battle.State == eBattleState.END || raid.IsPhaseChanging || raid.CurPhase == Defeated)
        {
            sliderHp.Share = 0;
            textHp.Text = "";
            return;
        }

        // With 200 phase health and 50 damage the share is 0.75 and the text shows 150 of 200.
        sliderHp.Share = (float)(1 - raid.TotalDamage / raid.PhaseHp);
        textHp.WriteAlphabet(raid.PhaseHp - raid.TotalDamage, raid.PhaseHp);
    }

    /// <summary>
    /// Phases 0 and 1 show the first thumbnail, later ones the second.
    /// </summary>
    public void UpdateThumbnail() => goBossThumbnail.ShowOnly(Race.CurPhase > 1 ? 1 : 0);

    [PublicAPI]
    public void DoFillUp()
    {
        // Starts from the present share. The id is the one IsFillingUp looks for, so a repeated
        // call cannot start a second refill.
        if (!IsFillingUp) Tweens.Number(sliderHp, sliderHp.Share, 1, FillUpSeconds, static (bar, share) => bar.Share = share).Id(Motion(ProgressTween)).RealTime();
    }
}
