using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.World;
using static Thornvale.Game.Data.Player.eTutorialType;

namespace Thornvale.Robot;

/// <summary>Brings a player who has completed all tutorials into the situation in which one of them starts by its own trigger.</summary>
public sealed class TutorialSetup(Machine machine, GameRun run)
{
    const int Spear = 11601;

    readonly FastForward forward = new(machine, run);

    static PlayerData Data => PDManager.Data;

    /// <returns>The script, once it is playing.</returns>
    public TutorialBase Trigger(eTutorialType type)
    {
        PopupAttendance.dailyShow = true;
        Prepare(type);
        run.Play(1);
        Data.Tutorial.CompletedIds.Remove((int)type);
        if (type is FIRST_NORMAL_DEATH or FIRST_BOSS_DEATH) LoseAt(type == FIRST_BOSS_DEATH ? 300 : 301);
        else MissionConditionSystem.UpdateMission();
        run.Until(() => TutorialManager.CurPlayingTutorial?.tutorialType == type, $"the tutorial {type}", seconds: 120);
        return TutorialManager.CurPlayingTutorial!;
    }

    void Prepare(eTutorialType type)
    {
        switch (type)
        {
            case TRAIN: Reach(eMissionType.TRAINING_ATTACK_LEVEL); break;
            case WEAPON_SETTING: Reach(eMissionType.EQUIP_WEAPON_SPEAR); break;
            case WEAPON_SWITCHING or GUIDE_EXPERIENCE:
                Reach(eMissionType.EQUIP_WEAPON_SPEAR);
                Data.Weapon.EquipItem(Spear, 1);
                Data.Weapon.UpdateEquippedData();
                Reach(eMissionType.WEAPON_SWITCH);
                break;
            case SUMMON_EQUIPMENT: Reach(eMissionType.SUMMON_EQUIP); break;
            case CLOVER_BUFF: Reach(eMissionType.ACTIVATE_CLOVER_BUFF); break;
            case QUEST: Reach(eMissionType.DAILY_QUEST_CLEAR); break;
            case FIRST_NORMAL_DEATH or FIRST_BOSS_DEATH: Reach(eMissionType.AUTO_EQUIP); break;
            case EQUIP_MULTI_WEAPONS or ALBUM_LEVELUP: forward.Enrich(); break;
        }
    }

    /// <summary>Goes to the first guide mission of a kind, with the rewards of those before it.</summary>
    void Reach(eMissionType type)
    {
        var missions = SpecCall.GetGuideMissionAll(eGameTheme.NORMAL);
        int id = missions.First(mission => mission.type == type).level;
        foreach (var rewards in missions.Where(mission => mission.level < id).GroupBy(static mission => mission.reward_item_id))
            forward.Give(rewards.Key, rewards.Sum(static mission => mission.reward_item_count));
        forward.Give((int)eCurrencyType.GOLD, 100);
        FastForward.GoToMission(id);
    }

    /// <summary>The hero is far too weak for this stage.</summary>
    void LoseAt(int stage)
    {
        FastForward.GoToStage(stage);
        if (stage % 5 != 0) return;

        run.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE, "the fight");
        ((StageBattleController)InGameManager.Battle!).ForceGoBossWave();
    }
}
