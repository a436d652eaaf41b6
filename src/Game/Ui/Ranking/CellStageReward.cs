/*
 * Shows one row of the daily stage rewards and claims it. InitCell binds the row, and
 * RefreshCellView derives the landscape, the labels and the claim state from it and from the
 * player's progress. A press on the item or the claim button ends in TryGetReward, which asks the
 * server, shows the reward and has the ranking popup redraw.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Stages;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Ranking;

/// <summary>The daily reward for one range of ten stages. Only the range that holds the day's stage can be claimed.</summary>
public sealed class CellStageReward : Component
{
    const int FlyingIcons = 5;

    Label txtStageName = null!, txtStage = null!;
    CellItemView cellItem = null!;
    Image imgLandscape = null!;
    List<SceneObject> goStageImg = null!;
    SceneObject goSelected = null!, goReceiveOn = null!, goReceiveOff = null!, goReceived = null!, goCompleted = null!, goClaim = null!;
    SpecStageDailyReward _data = null!;

    static PlayerStage Progress => PDManager.Data.Stage;

    bool CanClaim => IsOfToday(_data) && !Progress.IsDailyStageRewardState;

    /// <summary>
    /// The row's stage is the last of its range. With 10 stages to a chapter, row 20 covers 11 to
    /// 20: a daily stage of 11 passes because 10 &lt; 11, while 10 belongs to the row before.
    /// </summary>
    public static bool IsOfToday(SpecStageDailyReward row) => row.stage - SpecCall.StagesOfChapter < Progress.DailyStage && Progress.DailyStage <= row.stage;

    public void InitCell(SpecStageDailyReward data)
    {
        _data = data;
        RefreshCellView();
    }

    public void RefreshCellView()
    {
        var stage = SpecCall.GetStage(eStageType.NORMAL, _data.stage)!;
        // Chapters count from 1 and the skies from 0; the remainder starts again at the first sky
        // after the last one.
        int sky = (stage.chapter_order - 1) % StageLandscape.Skies;
        goStageImg.ShowOnly(sky);
        goStageImg[sky].Get<Image>()!.Picture = StageLandscape.SkyOf(stage);
        imgLandscape.Picture = StageLandscape.PictureOf(stage);
        txtStageName.TextLocalize($"MapName_{stage.bg_resource}");
        txtStage.Text = $"{stage.chapter_order}-1 ~ {Utils.GetStageText(stage)}";

        bool isOfToday = IsOfToday(_data);
        // Today's row is either claimable or completed. Of the other rows, those below the daily
        // stage show as received and those above it as not yet open, whether or not they were in
        // fact claimed.
        goSelected.SetActive(isOfToday);
        goReceiveOn.SetActive(CanClaim);
        goClaim.SetActive(isOfToday && !CanClaim);
        goCompleted.SetActive(isOfToday && !CanClaim);
        goReceived.SetActive(!isOfToday && _data.stage < Progress.DailyStage);
        goReceiveOff.SetActive(!isOfToday && _data.stage > Progress.DailyStage);
        cellItem.InitCell(eItemCellViewType.REWARD, new RewardData(_data.item_id, _data.item_count), OnClickReward);
        cellItem.SetPressable(CanClaim);
    }

    public void OnClickReward(IItemData data) => OnClickClaim();

    public void OnClickClaim() => _ = TryGetReward();

    public async GameTask TryGetReward()
    {
        // The cell may show another row by the time the server answers.
        var (row, place) = (_data, cellItem.Object.WorldPosition);
        // The local check comes first, so a row that cannot be claimed sends no request.
        if (!CanClaim || !await DailyStageReward.Claim(row)) return;

        var reward = new RewardData(row.item_id, row.item_count);
        PopupManager.Show<PopupReward>()?.SetNormalCellData([reward], eCurrencyType.GEM);
        // Uses the place noted before the request, since the cell may have scrolled on since then.
        Utils.CreateDroppedItemForUI(reward.Spec, place, FlyingIcons);
        SoundManager.PlaySFX(SFX.sfx_reward);
        // Redraws the rows so that today's shows as completed; the player may have closed the
        // popup meanwhile, hence the null check.
        PopupManager.GetOpened<PopupRanking>()?.UpdateView();
    }
}
