using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Trees;

/// <summary>Its train button repeats while held. The levels of one hold are reported as one analytics event.</summary>
public sealed class TraitTreeInfoView : PointTreeInfoView<TraitTreeNode>
{
    public sealed class TraitLevelUpData
    {
        public int group_id, level;
        public long amount;
    }

    TraitNodeView cellView = null!;
    UCButton btnTrait = null!;

    TraitLevelUpData? _levelUpData;

    static PlayerTrait Trait => PDManager.Data.Trait;

    protected override int NextCost => Node.NextSpec!.cost_point;
    protected override int PointsHeld => Trait.Point;

    public override void SetCommon()
    {
        base.SetCommon();
        cellView.Init(Node, null);
        cellView.UpdateView();
        btnTrait.Object.SetActive(Node.IsActive);
    }

    public override void OnClickTrain()
    {
        if (Node is not { IsActive: true, NextSpec: { } next })
        {
            SoundManager.PlaySFX(SFX.sfx_click);
            EndHold();
            return;
        }
        if (!TraitSystem.Learn(next))
        {
            SoundManager.PlaySFX(SFX.sfx_click);
            EndHold();
            PopupManager.ShowToast("Currency_Lack_TRAIT_POINT".Localize());
            return;
        }

        // Before the panel is redrawn: at the top level that hides the button, which ends the press and sends the log.
        AddLog(next, next.cost_point);
        RedrawAll();
        SoundManager.PlaySFX(SFX.sfx_levelup);
        fxLevelUp.Play();
        if (Node.NextSpec is not { } following || !Trait.IsCostEnough(following)) btnTrait.Cancel();
    }

    public void OnResetClick() => RedrawAll();

    /// <summary>A pending record of another node is replaced unsent.</summary>
    public void AddLog(SpecTraitTree spec, long amount)
    {
        if (_levelUpData?.group_id != spec.group_id) _levelUpData = new TraitLevelUpData { group_id = spec.group_id };
        _levelUpData.level = spec.level;
        _levelUpData.amount += amount;
    }

    public void SendLog()
    {
        if (_levelUpData is { } log) LogManager.TRAIT_LEVEL_UP(log.group_id, log.level, log.amount, Trait.ResetCount);
        _levelUpData = null;
    }

    protected override void Created() => btnTrait.OnResetClick += SendLog;

    // A player level gained while the panel is open may make the node affordable.
    protected override void Enabled() => Subscribe(PDManager.Data.Level.OnLevelChanged, OnPlayerLevelChanged);

    void OnPlayerLevelChanged()
    {
        if (CurSelected is not null) RedrawPanel();
    }

    void EndHold()
    {
        btnTrait.Cancel();
        OnResetClick();
    }
}
