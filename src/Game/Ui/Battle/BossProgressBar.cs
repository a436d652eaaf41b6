using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The boss's health and the battle timer. Slides in when a boss appears.</summary>
public sealed class BossProgressBar : HPBar
{
    // Set by the template.
    Group trBar = null!;
    SceneObject trOpenPos = null!, trClosePos = null!, goFillRed = null!, goFillYellow = null!, goNoThumbnail = null!;
    CoolTimeView coolTimeView = null!;
    FigureView thumbnail = null!;
    Label txtBossName = null!;

    public bool IsOpen => trBar.Object.IsActive;

    public bool ShowsTimer => coolTimeView.Object.IsActive;

    BarSlide Slide => field ??= new BarSlide(trBar, trOpenPos, trClosePos);

    /// <summary>In view units from the bottom, when the bar is open.</summary>
    public float LowerEdge => trOpenPos.Rect!.InWorld.Min.Y;

    public override void Init(UnitBase unit)
    {
        // Choose the fill before resetting it: the other one still has the previous boss's value.
        bool isArena = InGameManager.BattleMode == eBattleMode.MONSTER_CARD;
        goFillYellow.SetActive(isArena);
        goFillRed.SetActive(!isArena);
        trHpFill = isArena ? goFillYellow : goFillRed;

        base.Init(unit);
        MoveToOpenPos();
        UpdateHpBar();

        txtHp?.Object.SetActive(InGameManager.Battle is not { ShowsBossPoints: false });
        // Scenario battles have no time limit.
        coolTimeView.Object.SetActive(!isArena && InGameManager.BattleMode != eBattleMode.SCENARIO);
        coolTimeView.InitData(InGameManager.Battle?.StageData?.GetTimer());
    }

    /// <param name="name">Empty for the boss's default name.</param>
    public void SetThumbnail(eBossThumbnailType type, string name)
    {
        bool hasPortrait = type != eBossThumbnailType.NONE && thumbnail.TryShowMonster(type.ToEnumString());
        thumbnail.Object.SetActive(hasPortrait);
        goNoThumbnail.SetActive(!hasPortrait);
        if (name.Length > 0 || type == eBossThumbnailType.NONE) txtBossName.Text = name;
        else txtBossName.TextLocalize($"BossName_BOSS_{type.ToEnumString()}");
    }

    public void MoveToOpenPos() => Slide.Open();

    /// <inheritdoc cref="BarSlide.Close"/>
    public void MoveToClosePos(bool tween) => Slide.Close(tween);
}
