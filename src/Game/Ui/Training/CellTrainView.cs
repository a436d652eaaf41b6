/*
 * Draws one training and sells its levels. InitCell has to run first: it sets trainData, which the
 * other methods read through Data, and subscribes the row to level and language changes. Each
 * click reaches OnClickUpgrade, where growth makes the purchase and logAction reports it, while
 * CheckPlayerData finishes the purchases on the same growth object. UpdateView redraws the row
 * either as locked, with its unlock condition, or as open, with its value and price.
 */
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Training;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Training;

/// <summary>One training row. Each click buys a level, and a held button clicks several times a frame.</summary>
public sealed class CellTrainView : Component
{
    const int GuideOrder = 1;
    const float IconHop = 1.15f, CountTime = .2f;

    /// <summary>
    /// Called after each successful purchase with the training and the price paid; TrainView
    /// collects its log through it.
    /// </summary>
    public Action<TrainData, long>? logAction;

    Label txtTitle = null!, txtLevel = null!, txtGain = null!, txtLockedCondition = null!, txtGoal = null!;
    RisingNumber txtValueSum = null!;
    Image imgStatIcon = null!;
    SceneObject goOpen = null!, goLocked = null!, goGoal = null!, goGoalOpen = null!, goGoalDone = null!;
    SceneObject goGainArrow = null!;
    Spark goFxTrain = null!;
    PayButton buttonTrain = null!;

    /// <summary>The first leads on from the page's button, the second from its tab.</summary>
    List<GuidePointer> listGuidePointer = [];

    readonly TrainingGrowth growth = new();
    TrainData? trainData;

    public TrainData Data => trainData!;

    /// <summary>Whether the current guide mission asks for this training.</summary>
    public bool IsGuided => Mission != eMissionType.NONE && Mission == PDManager.Data.GuideMission.Type;

    /// <summary>
    /// Trainings without a mission give NONE, which IsGuided rules out before comparing, so that
    /// they can't match a guide mission of type NONE.
    /// </summary>
    eMissionType Mission => Data.StatType switch
    {
        eStat.atk_power => eMissionType.TRAINING_ATTACK_LEVEL,
        eStat.max_hp => eMissionType.TRAINING_HP_LEVEL,
        eStat.critical_rate => eMissionType.TRAINING_CRITICAL_PROB_LEVEL,
        eStat.hp_regen => eMissionType.TRAINING_HP_REGEN_LEVEL,
        eStat.atk_power_rate => eMissionType.TRAINING_FINAL_ATTACK_LEVEL,
        eStat.critical_damage_rate => eMissionType.TRAINING_CRITICAL_DAM_LEVEL,
        _ => eMissionType.NONE,
    };

    public void InitCell(int sysType, eStat statType)
    {
        // InitCell can run again on the same row for another training. Without this, the previous
        // training would go on redrawing the row.
        UnsubscribeAll();
        trainData = PDManager.Data.Train.GetTrain(sysType, statType)!;
        Subscribe(trainData.OnUpdateLevel, UpdateView);
        Subscribe(LanguageManager.OnLanguageChanged, UpdateView);

        txtTitle.TextLocalize(statType == eStat.atk_power_rate ? "PopupTrain_Stat_AtkPowerRate" : statType.NameKey());
        // Sets the new total directly, so that the UpdateView below doesn't count there from the
        // number of a previous training.
        txtValueSum.Show(trainData.GetFinalValue(), (label, value) => label.Text = "+" + statType.Write(value));
        imgStatIcon.Picture = ResourceManager.GetSprite(trainData.Spec.icon!);
        foreach (var (i, pointer) in listGuidePointer.Index())
        {
            if (Mission != eMissionType.NONE) pointer.AddData(Mission, GuideOrder + i);
            // Attack power also answers the mission for any training, so its pointers get a second
            // entry. The orders follow the list: 1 for the first pointer and 2 for the second.
            if (statType == eStat.atk_power) pointer.AddData(eMissionType.TRAINING_ANY, GuideOrder + i);
        }
        TutorialElement.Mark(Object, statType == eStat.atk_power, eTutorialType.TRAIN, 1, buttonTrain.Object);
        UpdateView();
    }

    public void UpdateView()
    {
        bool isOpen = Data.CanUnlock();
        goOpen.SetActive(isOpen);
        goLocked.SetActive(!isOpen);
        imgStatIcon.IsGrey = !isOpen;
        // Comes before the return for locked rows, so a locked training shows the mission's
        // progress as well.
        UpdateGoal();
        if (!isOpen)
        {
            // An unlock key without a row in the spec leaves the condition empty.
            txtLockedCondition.Text = SpecCall.GetContentUnlock(Data.GetUnlockKey()) is { } row ? ContentUnlockSystem.GetConditionDesc(row) : "";
            return;
        }

        txtLevel.Text = Data.Level.ToString();
        txtValueSum.CountTo(Data.GetFinalValue(), CountTime);
        // Writes the total after the next level, not the gain alone: a total of 100 with a next
        // gain of 5 is written from 105.
        txtGain.Text = Data.IsMaxLevel ? "" : "+" + Data.StatType.Write(Data.GetFinalValue() + Data.NextGain);
        goGainArrow.SetActive(!Data.IsMaxLevel);
        UpdateButtonActive();
    }

    public void UpdateButtonActive()
    {
        // The highest level is tested first, so that no price is set when there is no level left
        // to buy.
        if (Data.IsMaxLevel) buttonTrain.SetMaxed();
        else buttonTrain.SetPrice(Data.Spec.material_item_id, Data.UpgradeCost);
    }

    /// <summary>Shows the mission's progress in the row, because the page covers the mission bar.</summary>
    void UpdateGoal()
    {
        goGoal.SetActive(IsGuided);
        if (!IsGuided) return;
        int goal = PDManager.Data.GuideMission.Max;
        // The level is capped at the goal: with a goal of 10, level 7 reads "7/10" and level 12
        // reads "10/10".
        txtGoal.Text = $"{Math.Min(Data.Level, goal)}/{goal}";
        goGoalOpen.SetActive(Data.Level < goal);
        goGoalDone.SetActive(Data.Level >= goal);
    }

    public void OnClickUpgrade()
    {
        // Read before Buy raises the level, so that the log gets the price of the level just
        // bought.
        long cost = Data.UpgradeCost;
        if (!growth.Buy(Data))
        {
            // At the highest level a failed purchase isn't due to missing material, so it shows no
            // toast.
            if (!Data.IsMaxLevel) PopupManager.ShowToast("PopupTrain_Lack_Material".Localize());
            // Ends the press, since a held button would otherwise repeat the failed purchase and
            // its toast.
            buttonTrain.Cancel();
            return;
        }

        logAction?.Invoke(Data, cost);
        goFxTrain.Play();
        Utils.TweenBounceObject(imgStatIcon.Object, IconHop);
        SoundManager.PlaySFX(SFX.sfx_coin_use);
    }

    /// <summary>Runs when a press ends, and whenever the button is enabled or disabled.</summary>
    public void CheckPlayerData() => growth.Finish();
}
