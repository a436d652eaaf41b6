/*
 * Picks which orb of its slot to show. InitCell only stores the list and clears the selection
 * mark, so UpdateView must follow it, and must run again whenever an orb changes, to derive
 * CurrentData and NextData. A tap reports the cell, or null if it is already selected, which lets
 * the owner switch the selection off.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxOrbs;

/// <summary>A slot with one orb of each tier. It shows the highest one that the player has.</summary>
public sealed class CellFoxOrb : Component
{
    static readonly Color MaxLevelColor = Color.Parse("#FFEB04");

    SceneObject goSelected = null!, goLocked = null!, goOn = null!, goMaxLevel = null!;
    RedDotUI goRedDot = null!;
    Image imgIcon = null!;
    Label txtLevel = null!;

    Action<CellFoxOrb?>? _clickAction;

    public List<FoxOrbData> ListData { get; private set; } = [];

    /// <summary>Null while no orb of the slot is unlocked.</summary>
    public FoxOrbData? CurrentData { get; private set; }

    /// <summary>The slot's first locked orb.</summary>
    public FoxOrbData? NextData { get; private set; }

    public void InitCell(List<FoxOrbData> listData, Action<CellFoxOrb?> clickAction)
    {
        (ListData, _clickAction) = (listData, clickAction);
        SetSelected(false);
    }

    public void SetSelected(bool isSelected) => goSelected.SetActive(isSelected);

    public void UpdateView()
    {
        // MaxBy gives null when nothing is unlocked. With tiers 1 and 2 unlocked and tier 3
        // locked, this is tier 2 and NextData is tier 3.
        CurrentData = ListData.Where(static orb => orb.Unlocked).MaxBy(static orb => orb.Spec.tier);
        NextData = ListData.Find(static orb => !orb.Unlocked);
        // A locked slot shows its first orb in grey, so the list must not be empty.
        imgIcon.Picture = (CurrentData ?? ListData[0]).Icon();
        imgIcon.IsGrey = CurrentData is null;
        goLocked.SetActive(CurrentData is null);
        goOn.SetActive(CurrentData is not null);
        if (CurrentData is not { } orb) return;

        goRedDot.SetKey($"GROWTH/FOX_ORB/{orb.Id}");
        goMaxLevel.SetActive(orb.IsMaxLevel);
        txtLevel.Write(orb.Level);
        txtLevel.Color = orb.IsMaxLevel ? MaxLevelColor : Color.White;
    }

    public void OnClick() => _clickAction?.Invoke(goSelected.IsActiveSelf ? null : this);

    /// <summary>
    /// False when there is no next orb at all.
    /// </summary>
    public bool CheckIsNextOrb() => PDManager.Data.FoxOrb.GetNextOrb() is { } next && ListData.Exists(orb => orb.Id == next.Id);
}
