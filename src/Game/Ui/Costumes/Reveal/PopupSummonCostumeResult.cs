/*
 * Lists granted costumes and then leads through the breaks made from their duplicates.
 * AutoBreakAndSetBreakDic is the way in: it breaks, queues the earlier levels in dicBreak and
 * fills the cells. Hide is overridden as a step forward, so the popup really closes only when that
 * queue is empty.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Lists granted costumes and breaks their duplicates. Each close request shows the next break, and the last one closes.</summary>
[Popup(ePopupType.SUMMON_COSTUME_RESULT)]
public sealed class PopupSummonCostumeResult : PopupBase
{
    /// <summary>
    /// The counter shows up to and including this summon, as in 3/5, and is gone from the sixth.
    /// </summary>
    const int CountedSummons = 5;

    SceneObject goPanel = null!, goResultFive = null!, goResultOne = null!, goFirstFiveTimes = null!;
    List<CellCostumeReward> listCellItemView = null!;
    CellCostumeReward cellForOneReward = null!;
    CostumeBreakResultView breakResult = null!;
    Label txtFirstFiveTimes = null!;

    List<RewardData> listRewardData = [];

    /// <summary>The costumes whose break is still to be shown, with their levels before it.</summary>
    Queue<KeyValuePair<int, int>> dicBreak = [];

    /// <param name="isNormal">The costumes come from the normal costume summon.</param>
    public void AutoBreakAndSetBreakDic(List<RewardData> listReward, bool isNormal)
    {
        listRewardData = listReward;
        // Breaks before the cells are filled, so that they read the costume records after it; the
        // returned levels are those from before.
        SetBreakData(QuickGrowthSystem.AutoBreakCostume(listReward));
        UpdateView();
        SetFirstInfo(isNormal);
    }

    public void SetBreakData(Dictionary<int, int> levelsBefore) => dicBreak = new Queue<KeyValuePair<int, int>>(levelsBefore);

    public void UpdateView()
    {
        goPanel.SetActive(true);
        breakResult.Object.SetActive(false);
        bool isSingle = listRewardData.Count == 1;
        goResultOne.SetActive(isSingle);
        goResultFive.SetActive(!isSingle);
        if (isSingle) cellForOneReward.InitCell(listRewardData[0], null, null);
        foreach (var (index, cell) in listCellItemView.Index())
        {
            // With three rewards the first three cells are on; with one they are all off, because
            // the single cell shows it.
            cell.Object.SetActive(!isSingle && index < listRewardData.Count);
            if (cell.Object.IsActiveSelf) cell.InitCell(listRewardData[index], null, null);
        }
        SoundManager.PlaySFX(SFX.sfx_reward);
    }

    public void SetFirstInfo(bool isNormal)
    {
        // Outside the normal theme the count becomes long.MaxValue, which exceeds the limit and
        // hides the counter without reading the summon record.
        long count = PDManager.Theme == eGameTheme.NORMAL ? PDManager.Data.Summon.Find(eSummonType.COSTUME_NORMAL)!.AccSummonCount : long.MaxValue;
        bool isShown = isNormal && count <= CountedSummons;
        goFirstFiveTimes.SetActive(isShown);
        txtFirstFiveTimes.Text = isShown ? $"{count}/{CountedSummons}" : "";
    }

    public override void Hide()
    {
        // A repeated request on a closed popup must not take another break or run the closing
        // checks again.
        if (!IsOpen) return;

        // With two breaks queued, the first two requests show them and the third closes.
        if (dicBreak.TryDequeue(out var broken))
        {
            goPanel.SetActive(false);
            breakResult.Show(broken.Key, broken.Value);
            return;
        }

        // Must be read before breakResult.Hide; it tells whether a break was on show when the
        // popup closed.
        bool hasShownBreak = breakResult.Object.IsActiveSelf;
        QuickGrowthSystem.AutoBreakCostume();
        breakResult.Hide();
        base.Hide();
        if (hasShownBreak && listRewardData.Exists(CellCostumeReward.IsTopGrade)) ReviewSystem.CheckKey(eReviewCheckKey.FirstSSS);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.GOOD_DAY_1, false);
    }
}
