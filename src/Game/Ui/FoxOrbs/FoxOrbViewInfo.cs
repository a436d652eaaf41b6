/*
 * Shows one orb cell's details and runs its level-up. UpdateInfo binds a cell and redraws;
 * UpdateView picks the orb to show, sets the buttons from the state of the cell's orbs and ends
 * with UpdateStatDesc. The click handlers read the same BindedCell, so they act on the cell that
 * was bound last.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxOrbs;

/// <summary>The selected slot: what its orbs give together, and the button that levels the current one.</summary>
public sealed class FoxOrbViewInfo : Component
{
    SceneObject goLock = null!, goOn = null!, goMaxLevel = null!, goMaxLevelSubText = null!, btnOpen = null!;
    Label txtTitle = null!, txtMaxLevel = null!, txtStage = null!, txtDescLabel = null!, txtDescValue = null!;
    PayButton goUpgrade = null!;

    public CellFoxOrb? BindedCell { get; private set; }

    public void UpdateInfo(CellFoxOrb? cell)
    {
        BindedCell = cell;
        UpdateView();
    }

    public void UpdateView()
    {
        Object.SetActive(BindedCell is not null);
        if (BindedCell is not { } cell) return;

        // The current orb comes first; without one, the next orb stands in only if CheckIsNextOrb
        // agrees. Otherwise the lock is shown and the labels keep their old text.
        var orb = cell.CurrentData ?? (cell.CheckIsNextOrb() ? cell.NextData : null);
        goOn.SetActive(orb is not null);
        goLock.SetActive(orb is null);
        if (orb is null) return;

        var orbs = PDManager.Data.FoxOrb;
        bool canGrow = cell.ListData.Exists(static one => one.CanLevelUp());
        txtTitle.TextLocalize(orb.Spec.name_key);
        txtMaxLevel.Text = $"{"PopupFoxOrb_MaxLevel".Localize()} {orb.Spec.max_level}";
        goUpgrade.Object.SetActive(canGrow);
        goUpgrade.SetPrice(eCurrencyType.FOX_ORB_STONE, orb.GetLevelUpCost());
        goMaxLevel.SetActive(!canGrow && orb.Unlocked && orb.Spec.tier == orbs.GetCurrentTier());
        goMaxLevelSubText.SetActive(!orbs.IsMaxTier());
        // Reads the state that goMaxLevel was given just above, so it must stay after that line.
        btnOpen.SetActive(!canGrow && !goMaxLevel.IsActiveSelf && cell.NextData is not null);
        txtStage.Text = cell.NextData?.StageTitle() ?? "";
        UpdateStatDesc();
    }

    /// <summary>A slot without an unlocked orb shows what its first one will give.</summary>
    public void UpdateStatDesc()
    {
        // Indexing from the end throws on an empty list, so a cell with CurrentData must hold at
        // least one unlocked orb. Effects of 3 and 5 are described as 8, in the wording of the
        // last orb.
        var counted = BindedCell!.CurrentData is null ? [BindedCell.ListData[0]] : BindedCell.ListData.FindAll(static orb => orb.Unlocked);
        counted[^1].Describe(counted.Sum(static orb => orb.GetEffectValue()), txtDescLabel, txtDescValue);
    }

    public void OnClickUpgrade()
    {
        if (BindedCell?.CurrentData is not { } orb) return;

        // Taken before LevelUp, so the log pairs the price asked before it with the level reached
        // after it.
        long cost = orb.GetLevelUpCost();
        if (orb.LevelUp())
        {
            LogManager.FOX_ORB_LEVEL_UP(orb.Id, orb.Level, nameof(eCurrencyType.FOX_ORB_STONE), (int)cost);
            Utils.TweenBounceObject(BindedCell.Object, 1.2f);
        }
        else goUpgrade.Cancel();
        MissionConditionSystem.UpdateMission();
    }

    public void OnClickCloseInfo() => Object.GetInParents<FoxOrbView>()!.OnClickCloseInfo();

    public void OnClickOpen()
    {
        if (BindedCell?.NextData is not null) PopupManager.Show(ePopupType.DUNGEON_ORB);
    }
}
