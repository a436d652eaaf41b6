using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Rewards;

// The dungeon section: retry, next level and automatic closing.
public sealed partial class PopupReward
{
    SceneObject goDungeonRoot = null!, buttonDungeonRetry = null!, buttonDungeonNextStage = null!;
    Image imgButtonRetryTicket = null!, imgButtonNextTicket = null!;
    Label txtDungeonLevel = null!, txtButtonRetryTicket = null!, txtButtonNextTicket = null!, txtAutoClose = null!;
    eDungeonType dungeonType;

    /// <param name="isDungeonResult">True after a battle: the popup then closes automatically.</param>
    public void SetDungeonCellData(IReadOnlyList<RewardData> listReward, bool isDungeonResult = false)
    {
        SetCells(goDungeonRoot, listReward);
        if (!isDungeonResult) return;

        if (Object.IsActive) StartRoutine(CloseByItself(), nameof(CloseByItself));
        else OnClickClose();
    }

    /// <summary>For the rewards of a battle, which can be repeated from here.</summary>
    public void SetDungeonState(SpecStage spec)
    {
        SetSweepState(spec);
        if (ConditionOf(spec) is not { } condition) return;

        long tickets = ItemSystem.GetAmount(condition.ticket_item_id);
        if (tickets < 1) return;

        dungeonType = condition.dungeon_type;
        bool goesOn = dungeonType != eDungeonType.ATTRIBUTE && SpecCall.GetMaxStage(spec.stage_type).stage_order > spec.stage_order;
        goNormalRoot.SetActive(false);
        buttonDungeonRetry.SetActive(true);
        buttonDungeonNextStage.SetActive(goesOn);
        imgButtonRetryTicket.Picture = imgButtonNextTicket.Picture = ResourceManager.GetItemIcon(condition.ticket_item_id);
        txtButtonRetryTicket.Text = txtButtonNextTicket.Text = $"{tickets}/{condition.ticket_recharge_max_count}";
    }

    /// <summary>Shows the section with its title and without buttons. This also prepares it for the rewards of a battle.</summary>
    public void SetSweepState(SpecStage spec)
    {
        goDungeonRoot.SetActive(true);
        goNormalRoot.SetActive(true);
        buttonDungeonRetry.SetActive(false);
        buttonDungeonNextStage.SetActive(false);
        txtDungeonLevel.Object.SetActive(true);
        txtDungeonLevel.Text = TitleOf(spec);
    }

    /// <param name="levelsDeeper">Added to the level that was just cleared.</param>
    public void OnClickEnterDungeon(int levelsDeeper)
    {
        // The dungeon's close action leads back to the main stage.
        CloseAction = null;
        PopupManager.Hide(popupType);
        DungeonSystem.EnterDungeon(dungeonType, PDManager.Data.Dungeon.GetDungeon(dungeonType).LastEnteredStage + levelsDeeper);
    }

    static string TitleOf(SpecStage spec) => spec.stage_type switch
    {
        eStageType.DUNGEON_TRIAL_TOWER => $"{"TrialTower_Title".Localize()} - {"TrialTower_Floor".Localize(spec.stage_order)}",
        eStageType.DUNGEON_ATTRIBUTE => $"AttributeDungeon_LevelTitle_{spec.stage_order}".Localize(),
        eStageType.DUNGEON_BOSS_RAID => "BossRaid_Dungeon_Title".Localize(),
        _ => $"{$"StageType_{spec.stage_type}".Localize()} - {spec.stage_order}",
    };

    /// <summary>Null for dungeons that offer no retry from this popup.</summary>
    static SpecDungeonCondition? ConditionOf(SpecStage spec) => spec.stage_type switch
    {
        eStageType.DUNGEON_TRIAL_TOWER or eStageType.DUNGEON_MARTIALARTS => null,
        eStageType.DUNGEON_ATTRIBUTE => SpecCall.GetDungeonCondition(eDungeonType.ATTRIBUTE, spec.stage_order),
        _ => SpecCall.GetDungeonCondition(spec.stage_type),
    };

    IEnumerator<Pause> CloseByItself()
    {
        txtAutoClose.Object.SetActive(true);
        double end = Time.RealTotal + SpecCall.Option(eOption.DUNGEON_AUTO_EXIT_TIME) * .01;
        while (end - Time.RealTotal is > 0 and var left)
        {
            double seconds = Math.Ceiling(left);
            txtAutoClose.Text = "PopupReward_AutoClose".Localize(seconds);
            yield return Pause.RealSeconds(left - seconds + 1);
        }
        isSkip = true;
        OnClickClose();
    }
}
