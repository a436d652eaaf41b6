/*
 * Ties the orb slots, the info panel and the reward panels to the player's orb data. Init binds
 * the cells, draws them, clears the selection, subscribes to changes and finally shows a reserved
 * reward, so SetReservedRewardData must be called before it. After that, a change to an orb goes
 * through OnDataUpdated, which refreshes the cells and then the info panel. A cell's tap leads to
 * SetCellSelected, where null means that nothing is selected.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.FoxOrbs;

/// <summary>The fox orb view of the growth page: the orb slots, the selected slot's panel and the evolve controls.</summary>
public sealed class FoxOrbView : Component
{
    const float PopSeconds = .3f;

    /// <summary>The frame of a first-tier reward is that of grade S.</summary>
    const int FrameOffset = 3;

    FoxOrbRewardView orbRewardView = null!;
    FoxEvolveRewardView evolveRewardView = null!;
    List<CellFoxOrb> listCell = null!;
    FoxOrbViewInfo infoView = null!;
    Label txtUnlockedCount = null!, txtEvolveInfoDesc = null!, txtEvolveInfoFloor = null!;
    List<SceneObject> listGoTier = null!;
    FigureView spine = null!;
    SceneObject btnEvolve = null!, goEvolveInfo = null!, trEvolveInfoPanel = null!, goEvolveInfoRewardRoot = null!;
    Image imgEvolveInfoRewardIcon = null!, imgEvolveInfoRewardFrame = null!;

    /// <summary>
    /// Held until the next Init, which shows it once and clears it.
    /// </summary>
    FoxOrbData? _reservedRewardData;

    public FoxOrbRewardView OrbRewardView => orbRewardView;
    public FoxEvolveRewardView EvolveRewardView => evolveRewardView;

    static PlayerFoxOrb Orbs => PDManager.Data.FoxOrb;

    public void Init()
    {
        // Orders count from 1 and cells from 0, so the first cell gets the orbs of order 1.
        foreach (var (index, cell) in listCell.Index()) cell.InitCell(Orbs.GetDataByOrder(index + 1), SetCellSelected);
        UpdateView();
        SetCellSelected(null);
        goEvolveInfo.SetActive(false);
        foreach (var orb in Orbs.DicItems.Values) Subscribe(orb.OnPropertyChanged, OnDataUpdated);
        // The source is null when there is no hero or when its animation is not a HeroAnim.
        Subscribe((InGameManager.Hero?.Anim as HeroAnim)?.OnSpineChanged, UpdateCostume);
        Subscribe(LanguageManager.OnLanguageChanged, infoView.UpdateView);

        // Closes both panels first, so one left open earlier does not stay beside the reserved
        // reward.
        CloseAllSubPopup();
        if (_reservedRewardData is { IsEvolveOrb: true }) evolveRewardView.Show(_reservedRewardData);
        else if (_reservedRewardData is not null) orbRewardView.Show(_reservedRewardData);
        // Cleared so that a later Init does not present the same orb again.
        _reservedRewardData = null;
    }

    public void UpdateView()
    {
        foreach (var cell in listCell) cell.UpdateView();
        int tier = Orbs.GetCurrentTier();
        var levelled = Orbs.LevelledOrbs(tier).ToList();
        // Unlocked orbs over all levelled orbs of the current tier, such as 3/5.
        txtUnlockedCount.Text = $"{levelled.Count(static orb => orb.Unlocked)}/{levelled.Count}";
        // The marks count from 0, so tier 1 shows the first one.
        listGoTier.ShowOnly(tier - 1);
        btnEvolve.SetGrey(!Orbs.CanEvolve());
        UpdateCostume();
    }

    public void UpdateCostume() => spine.ShowHero();

    public void SetCellSelected(CellFoxOrb? cell)
    {
        // A null cell equals none of them, so every mark goes off.
        foreach (var other in listCell) other.SetSelected(other == cell);
        infoView.UpdateInfo(cell);
        SoundManager.PlayClick();
    }

    public void OnDataUpdated()
    {
        UpdateView();
        infoView.UpdateView();
    }

    /// <summary>Tiers are won in the orb dungeon.</summary>
    public void OnClickEvolve() => PopupManager.Show(ePopupType.DUNGEON_ORB);

    public void OnClickEvolveInfo()
    {
        goEvolveInfo.SetActive(true);
        // Stops a pop-in still running from an earlier tap, so that two tweens do not drive the
        // panel at once.
        Tweens.KillOf(trEvolveInfoPanel);
        trEvolveInfoPanel.PopIn(PopSeconds).Ease(Ease.OutBack);

        var next = Orbs.GetNextOrb();
        goEvolveInfoRewardRoot.SetActive(next is not null);
        txtEvolveInfoFloor.Object.SetActive(next is not null);
        // The order of the cases matters: null is handled first, then orbs that are not evolve
        // orbs, so the dungeon condition is checked only for an evolve orb.
        txtEvolveInfoDesc.TextLocalize(next switch
        {
            null => "PopupFoxOrb_EvolveInfo_Desc_Evolve_AllClear",
            { IsEvolveOrb: false } => "PopupFoxOrb_EvolveInfo_Desc_Orb",
            _ when DungeonSystem.CheckDungeonCondition(next.Spec.dungeon_id) => "PopupFoxOrb_EvolveInfo_Desc_Evolve",
            _ => "PopupFoxOrb_EvolveInfo_Desc_Evolve_Lack",
        });
        if (next is null) return;

        // The icon is that of the tier's orb with the highest order, which may come later than the
        // next orb itself.
        var reward = Orbs.DicItems.Values.Where(orb => orb.Spec.tier == next.Spec.tier).MaxBy(static orb => orb.Spec.order)!;
        imgEvolveInfoRewardIcon.Picture = reward.Icon();
        // Tier 1 asks for sprite 4 and tier 2 for sprite 5, unless TopRarity is lower and caps the
        // number.
        imgEvolveInfoRewardFrame.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_SLOT_FRAME_SQAURE)
            .GetSprite(Math.Min(reward.Spec.tier + FrameOffset, CellCostumeReward.TopRarity));
        // Names the stage of the next orb, not that of the orb whose icon is shown.
        txtEvolveInfoFloor.Text = next.StageTitle();
    }

    public void OnClickEvolveInfoClose() => goEvolveInfo.SetActive(false);

    public void OnClickCloseInfo() => SetCellSelected(null);

    public void CloseAllSubPopup()
    {
        orbRewardView.Object.SetActive(false);
        evolveRewardView.Object.SetActive(false);
    }

    /// <summary>The next <see cref="Init"/> shows the reward panel for this orb.</summary>
    public void SetReservedRewardData(FoxOrbData data) => _reservedRewardData = data;
}
