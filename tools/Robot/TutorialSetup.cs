/*
 * Replays a single tutorial by recreating the state in which the game starts it. Trigger calls
 * Prepare for the missions, items and unlocks that the type needs, lets the game run for a second,
 * and takes the type off the completed list. A lost fight or a mission update then sets it off,
 * and Trigger waits until it plays. Most cases of Prepare rest on Reach, which moves the player
 * along the guide missions.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Attendance;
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
        // Comes after Prepare and the second of play, so that the tutorial still counts as
        // completed while its situation is only half set up.
        Data.Tutorial.CompletedIds.Remove((int)type);
        // The stage decides the kind of death: 300 is divisible by five, so LoseAt forces the boss
        // wave, while 301 leaves the hero to the normal waves.
        if (type is FIRST_NORMAL_DEATH or FIRST_BOSS_DEATH) LoseAt(type == FIRST_BOSS_DEATH ? 300 : 301);
        else MissionConditionSystem.UpdateMission();
        // Compares the type, so another tutorial that happens to play first does not end the wait.
        run.Until(() => TutorialManager.CurPlayingTutorial?.tutorialType == type, $"the tutorial {type}", seconds: 120);
        return TutorialManager.CurPlayingTutorial!;
    }

    void Prepare(eTutorialType type)
    {
        // There is no default case: a type that is not listed gets no preparation.
        switch (type)
        {
            case TRAIN: Reach(eMissionType.TRAINING_ATTACK_LEVEL); break;
            case WEAPON_SETTING: Reach(eMissionType.EQUIP_WEAPON_SPEAR); break;
            case WEAPON_SWITCHING or GUIDE_EXPERIENCE:
                // The spear is equipped between the two steps, so that it is already in place when
                // the weapon switch becomes the current mission.
                Reach(eMissionType.EQUIP_WEAPON_SPEAR);
                Data.Weapon.EquipItem(Spear, 1);
                Data.Weapon.UpdateEquippedData();
                Reach(eMissionType.WEAPON_SWITCH);
                break;
            case SUMMON_EQUIPMENT: Reach(eMissionType.SUMMON_EQUIP); break;
            case CLOVER_BUFF: Reach(eMissionType.ACTIVATE_CLOVER_BUFF); break;
            case QUEST: Reach(eMissionType.DAILY_QUEST_CLEAR); break;
            // One mission past the summon, so the summon counts as done and its reward is given
            // too.
            case FIRST_NORMAL_DEATH or FIRST_BOSS_DEATH: Reach(eMissionType.SUMMON_EQUIP, later: 1); break;
            case EQUIP_MULTI_WEAPONS or ALBUM_LEVELUP: forward.Enrich(); break;
            case DUNGEON_GEM: Reach(eMissionType.DUNGEON_ENTER_GEM); break;
            case GUARDIAN_AWAKE_EQUIP: Reach(eMissionType.EQUIP_GUARDIAN_PHOENIX); break;
            case GUARDIAN_BLESS or GUARDIAN_LEVELUP:
                Reach(type == GUARDIAN_BLESS ? eMissionType.USE_GUARDIAN_BLESS : eMissionType.GUARDIAN_LEVELUP);
                Data.Guardian.All.First().Unlocked = true;
                break;
            case SUMMON_COSTUME: Reach(eMissionType.SUMMON_COSTUME); break;
            case COSTUME_LEVELUP: Reach(eMissionType.COSTUME_LEVELUP); break;
            case DUNGEON_ATTRIBUTE: Reach(eMissionType.DUNGEON_ENTER_ATTRIBUTE); break;
            case MEDITATION_MINIGAME: Reach(eMissionType.MEDITATION_COMPLETE); break;
            case MEDITATION_TRAINING:
                Data.Meditation.AddExp(3);
                Reach(eMissionType.MEDITATION_TREE_COMPLETE);
                break;
            case PET:
                Reach(eMissionType.SUMMON_PET, later: 1);
                // ToList picks the three pets before the first is given, so a change to the
                // collection during the loop cannot disturb it.
                foreach (var pet in Data.Pet.All.Take(3).ToList()) forward.Give(pet.Id, 1);
                break;
            case DISPATCH: Reach(eMissionType.TRAIT_LEVELUP_TOTAL); break;
            case SKILL_LEVELUP:
                Reach(eMissionType.SKILL_LEVELUP);
                Data.Dungeon.GetDungeon(eDungeonType.SKILL).ClearCount = 1;
                break;
            case FOX_ORB: Reach(eMissionType.FIRST_ORB_LEVEL_2); break;
            case FOX_ORB_EVOLVE_1 or FOX_ORB_EVOLVE_2:
                Reach(eMissionType.FIRST_ORB_LEVEL_2);
                // The second evolution gets a recorded clear of the orb dungeon, the first gets
                // orbs at their highest level.
                if (type == FOX_ORB_EVOLVE_2) Data.Dungeon.GetDungeon(eDungeonType.ORB).ClearCount = 1;
                else MaxOutOrbs();
                run.Play(2);
                // The growth tab has to be opened first, since the orb tab is tapped on its page.
                run.Mouse.Tap("BottomTab_GROWTH".Localize());
                run.Mouse.Tap("tabFoxOrb");
                break;
        }
    }

    /// <summary>Goes to the first guide mission of a kind, or some later, with the rewards and stages of those before it.</summary>
    void Reach(eMissionType type, int later = 0)
    {
        var missions = SpecCall.GetGuideMissionAll(eGameTheme.NORMAL);
        // Levels serve as ids. If the first mission of the kind has level 12 and later is 1, the
        // id is 13 and missions up to 12 count as done. First throws if no mission has this kind.
        int id = missions.First(mission => mission.type == type).level + later;
        // Rewards are summed by item, so three missions with 50 gems each lead to one gift of 150.
        foreach (var rewards in missions.Where(mission => mission.level < id).GroupBy(static mission => mission.reward_item_id))
            forward.Give(rewards.Key, rewards.Sum(static mission => mission.reward_item_count));
        forward.Give((int)eCurrencyType.GOLD, 100);
        FastForward.GoToMission(id);
        // One stage past the highest that an earlier mission asked for: goals of 10, 20 and 30
        // give 31. Without such a mission DefaultIfEmpty supplies 0, which gives stage 1, where
        // Max alone would throw.
        Data.Stage.BestStage = 1 + missions.Where(mission => mission.level < id && mission.type == eMissionType.STAGE_CLEAR)
            .Select(static mission => (int)mission.value).DefaultIfEmpty().Max();
        // Runs last, so that the check sees the new mission and best stage.
        ContentUnlockSystem.CheckCondition(false);
    }

    /// <summary>Opens the orb dungeon's first level.</summary>
    public static void MaxOutOrbs()
    {
        // Evolved orbs and higher tiers stay as they are. An orb already at its highest level is
        // only unlocked.
        foreach (var orb in Data.FoxOrb.All.Where(static orb => orb is { Spec.tier: 1, IsEvolveOrb: false }))
        {
            orb.Unlocked = true;
            while (!orb.IsMaxLevel) orb.Level++;
        }
    }

    /// <summary>The hero is far too weak for this stage.</summary>
    void LoseAt(int stage)
    {
        FastForward.GoToStage(stage);
        if (stage % 5 != 0) return;

        // The boss wave is forced once the fight is running. The cast relies on the main stage
        // being the current battle and throws in any other mode.
        run.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE, "the fight");
        ((StageBattleController)InGameManager.Battle!).ForceGoBossWave();
    }
}
