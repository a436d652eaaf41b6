namespace Thornvale.Balance.Play;

/// <content>The guide missions, one after the other.</content>
sealed partial class Player
{
    const int HandlingSeconds = 6, DrawsPerGearLevel = 3;

    double busy, drawsBefore;
    int mission;
    bool hasSpareCopies;

    public int MissionNumber => mission + 1;

    /// <summary>The mission, other than a stage, that has taken longest so far.</summary>
    public (double Seconds, int Mission) LongestErrand { get; private set; }

    SpecGuideMission? Mission => mission < guide.Length ? guide[mission] : null;

    /// <summary>The spare copies are used up, so only new ones upgrade the equipment.</summary>
    bool NeedsCopies => !hasSpareCopies
        && Mission is { type: eMissionType.EQUIP_LEVELUP } next && drawn[eSummonType.EQUIPMENT] < drawsBefore + DrawsPerGearLevel * next.value;

    /// <summary>The training that the mission requires at a higher level.</summary>
    Training? AskedTraining => Mission?.type switch
    {
        eMissionType.TRAINING_ATTACK_LEVEL => attack,
        eMissionType.TRAINING_HP_LEVEL => health,
        eMissionType.TRAINING_HP_REGEN_LEVEL => recovery,
        eMissionType.TRAINING_CRITICAL_PROB_LEVEL => critical,
        eMissionType.TRAINING_CRITICAL_DAM_LEVEL => criticalDamage,
        _ => null,
    } is { } training && training.Level < Mission!.value ? training : null;

    void Guide(double seconds)
    {
        busy += seconds;
        while (Mission is { } next)
        {
            bool isStage = next.type == eMissionType.STAGE_CLEAR;
            if (!isStage && busy > LongestErrand.Seconds) LongestErrand = (busy, next.level);
            if (!IsDone(next)) return;

            busy = isStage ? 0 : Math.Clamp(busy - HandlingSeconds, 0, seconds);
            mission++;
            drawsBefore = drawn[eSummonType.EQUIPMENT];
            Reward(next);
            if (next.type == eMissionType.SUMMON_EQUIP) Summon();
        }
    }

    /// <summary>What costs neither gold, ore nor copies takes a few seconds of handling.</summary>
    bool IsDone(SpecGuideMission next) => next.type switch
    {
        eMissionType.STAGE_CLEAR => Stage > next.value,
        eMissionType.TOTAL_SMELT => smelt.Bought >= next.value,
        _ => AskedTraining is null && !NeedsCopies && busy >= HandlingSeconds,
    };

    void Reward(SpecGuideMission finished)
    {
        Take(finished.reward_item_id, finished.reward_item_count);
        var item = world.Data.SpecItem.Get(finished.reward_item_id)!;
        hasSpareCopies = item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR;
        if (item.main_type != eItemMainType.WEAPON || arms == familiesInTurn.Length) return;

        arms++;
        News.Add($"{Tables.Grades.Family[item.sub_type].ToLowerInvariant()} as a further weapon");
    }
}
