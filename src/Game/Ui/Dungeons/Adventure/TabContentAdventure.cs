/*
 * Keeps the chosen chapter in targetStage and redraws the page around it. Open selects the
 * player's current chapter and scrolls the roadmap to it; after that the roadmap calls SelectStage
 * when another chapter reaches its middle. UpdateView passes the target on to the images,
 * requirements and roadmap, and also runs on a timer while the page is open.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The story chapters: a roadmap, and the picture, requirements and rewards of the chapter in its middle.</summary>
public sealed class TabContentAdventure : TabContentMuffling
{
    public sealed class AdventureSeasonImageObject
    {
        public int stageID;
        public SceneObject? goSeasonImage;
    }

    List<AdventureSeasonImageObject> listSeasonImageObject = null!;
    AdventureRewardView rewardView = null!;
    AdventureRequirementView reqView = null!;
    AdventureRoadmapView roadmapView = null!;
    SceneObject goComplete = null!, goEnterButton = null!, goInactiveEnterButton = null!, goRetryButton = null!, goPreviousText = null!;

    IReadOnlyList<SpecStage> listSpecStage = [];
    /// <summary>
    /// isCleared is worked out by UpdateState and read by SelectStage afterwards.
    /// </summary>
    bool initialized, isCleared;

    public SpecStage? targetStage { get; private set; }

    static SpecStage? CurrentStage => SpecCall.GetStage(eStageType.DUNGEON_SCENARIO, PDManager.Data.Dungeon.GetDungeon(eDungeonType.SCENARIO).CurStage);

    public override void Open()
    {
        base.Open();
        if (!initialized) Init();
        // Init has to come before this, as the fallback without a current stage reads the second
        // row of the list.
        SelectStage(CurrentStage ?? listSpecStage[1]);
        // SelectStage has set the target and, on the first opening, built the roadmap cells, so
        // the strip now has something to scroll to.
        roadmapView.Select(targetStage!, isAnimated: false);

        // The battle behind the page can meet a requirement.
        Subscribe(TimeManager.OnQuarterTick, UpdateView);
    }

    public void Init()
    {
        initialized = true;
        listSpecStage = SpecCall.GetStageByType(eStageType.DUNGEON_SCENARIO);
    }

    public void SelectStage(SpecStage data)
    {
        targetStage = data;
        UpdateView();
        // Must follow UpdateView, which refreshes isCleared for the new target. A reward group of
        // 0 gives an empty list without a lookup.
        if (!isCleared) rewardView.SetInfo(data.reward_group_id == 0 ? [] : SpecCall.GetStageReward(data.reward_group_id));
    }

    public void UpdateView()
    {
        UpdateState();
        UpdateSeasonImageObject();
        reqView.SetInfo(SpecCall.GetStageEnterCondition(targetStage!.id));
        roadmapView.SetInfo(targetStage);
    }

    public void UpdateState()
    {
        var current = CurrentStage;
        // The sign picks the buttons: 0 is the chapter to play, below 0 a cleared one, above 0 one
        // that is still closed. Current id 12 and target id 14 give 2, so only the
        // previous-chapter text shows. Without a current stage, order 1 counts as the one to play.
        int ahead = current is null ? targetStage!.stage_order - 1 : targetStage!.id - current.id;
        // Checking the current stage is enough, because the result matters only when ahead is 0.
        bool isMet = current is null || DungeonSystem.CheckDungeonCondition(current.id);
        isCleared = current is not null && ahead < 0;

        goEnterButton.SetActive(ahead == 0 && isMet);
        goInactiveEnterButton.SetActive(ahead == 0 && !isMet);
        goRetryButton.SetActive(ahead < 0);
        goComplete.SetActive(ahead < 0);
        goPreviousText.SetActive(ahead > 0);
    }

    public void UpdateSeasonImageObject()
    {
        foreach (var season in listSeasonImageObject) season.goSeasonImage?.SetActive(season.stageID == targetStage!.id);
    }

    public void OnClickEnter() => DungeonSystem.EnterDungeon(eDungeonType.SCENARIO, targetStage!.stage_order);

    public void OnClickRetry() => OnClickEnter();

    public void OnClickNotMet() => PopupManager.ShowToast("Dungeon_ConditionsNotMet".Localize());
}
