using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The health of the boss and the time that is left to beat him. It slides in when he comes.</summary>
public sealed class BossProgressBar : HPBar
{
    const string MoveTween = "Move_";
    const float OpenTime = .5f, CloseTime = .7f;

    // What the template sets.
    Group trBar = null!;
    SceneObject trOpenPos = null!, trClosePos = null!, goFillRed = null!, goFillYellow = null!, goNoThumbnail = null!;
    CoolTimeView coolTimeView = null!;
    FigureView thumbnail = null!;
    Label txtBossName = null!;

    public bool IsOpen => trBar.Object.IsActive;

    TweenId Moving => new(MoveTween, Id);

    /// <summary>In view units from the bottom, when the bar is open.</summary>
    public float LowerEdge => trOpenPos.Rect!.InWorld.Min.Y;

    public override void Init(UnitBase unit)
    {
        // The fill is chosen first: the other one stands where the last boss left it.
        bool isArena = InGameManager.BattleMode == eBattleMode.MONSTER_CARD;
        goFillYellow.SetActive(isArena);
        goFillRed.SetActive(!isArena);
        trHpFill = isArena ? goFillYellow : goFillRed;

        base.Init(unit);
        MoveToOpenPos();
        UpdateHpBar();

        bool isPrologue = ScenarioBattleController.IsPrologueSetting || ScenarioBattleController.IsPrologueArgerScene;
        txtHp?.Object.SetActive(!isPrologue);
        // No story has a time limit.
        coolTimeView.Object.SetActive(!isPrologue && !isArena && InGameManager.BattleMode != eBattleMode.SCENARIO);
        coolTimeView.InitData(InGameManager.Battle?.StageData?.GetTimer());
    }

    /// <param name="name">Empty for the name that he goes by everywhere.</param>
    public void SetThumbnail(eBossThumbnailType type, string name)
    {
        goNoThumbnail.SetActive(!thumbnail.TryShowMonster(type.ToEnumString()));
        if (name.Length > 0 || type == eBossThumbnailType.NONE) txtBossName.Text = name;
        else txtBossName.TextLocalize($"BossName_BOSS_{type.ToEnumString()}");
    }

    public void MoveToOpenPos()
    {
        trBar.Object.SetActive(true);
        Slide(trOpenPos, OpenTime).Ease(Ease.OutCirc);
    }

    /// <param name="tween">Slides away instead of vanishing.</param>
    public void MoveToClosePos(bool tween)
    {
        if (tween)
        {
            Slide(trClosePos, CloseTime).Ease(Ease.InOutBack).OnDone(HidePanel);
            return;
        }
        Tweens.Kill(Moving);
        SetHeight(this, trClosePos.Position.Y);
        HidePanel();
    }

    Tween Slide(SceneObject to, float seconds)
    {
        Tweens.Kill(Moving);
        return Tweens.Number(this, trBar.Object.Position.Y, to.Position.Y, seconds, SetHeight).Id(Moving).RealTime();
    }

    void HidePanel() => trBar.Object.SetActive(false);

    /// <summary>It fades on its way up, where it would cover the stage's name.</summary>
    static void SetHeight(BossProgressBar bar, float y)
    {
        float closed = bar.trClosePos.Position.Y;
        bar.trBar.Object.Position = bar.trBar.Object.Position with { Y = y };
        bar.trBar.Alpha = Math.Clamp((y - closed) / (bar.trOpenPos.Position.Y - closed), 0, 1);
    }
}
