using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Systems.FoxGrades;

/// <summary>Sums the bonuses of all fox grades reached. The sums stay in force in the dream.</summary>
public static class FoxGradeSystem
{
    static readonly Dictionary<eFoxGradeEffect, int> _dicBonusEffect = [];
    static readonly Dictionary<eHeroEffect, int> _dicHeroEffect = [];

    static FoxGradeSystem() => StaticState.ResetBy(Clear);

    /// <summary>Called at start-up and after each new grade.</summary>
    public static void Init()
    {
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        Clear();
        foreach (var grade in SpecCall.GetCurrFoxGradeEffects())
        {
            if (grade.stat_effect_type != eHeroEffect.NONE) Add(_dicHeroEffect, grade.stat_effect_type, grade.stat_effect_value);
            AddBonus(grade.bonus_effect_type_1, grade.bonus_effect_value_1);
            AddBonus(grade.bonus_effect_type_2, grade.bonus_effect_value_2);
            AddBonus(grade.bonus_effect_type_3, grade.bonus_effect_value_3);
        }
        HeroEffectSystem.UpdateFoxGradeEffect();
        PDManager.Data.Train.UpdateUpgradeCosts();
    }

    public static int GetValue(eFoxGradeEffect effect) => _dicBonusEffect.GetValueOrDefault(effect);

    public static IReadOnlyDictionary<eFoxGradeEffect, int> GetBonusDic() => _dicBonusEffect;

    public static IReadOnlyDictionary<eHeroEffect, int> GetStatDic() => _dicHeroEffect;

    /// <summary>Converts rates to percent and leaves counts unchanged.</summary>
    public static float GetValueForDisplay(eFoxGradeEffect type, int value) => type is
        eFoxGradeEffect.PLAYER_EXP or eFoxGradeEffect.DAILY_QUEST_REWARD_BONUS or eFoxGradeEffect.TRAIN_COST
        or eFoxGradeEffect.OFFLINE_REWARD or eFoxGradeEffect.CARD_DECOMPOSE_BONUS ? value * 0.01f : value;

    /// <summary>The quest service grants every reward of a mission but points, which are added here.</summary>
    public static async GameTask ClaimMission(QuestData quest)
    {
        var row = quest.Spec!;
        if (await QuestSystem.RewardQuestNormal(quest, false) && SpecCall.GetItemById(row.normal_reward_id)?.main_type == eItemMainType.POINT)
        {
            ItemSystem.AddItem(row.normal_reward_id, row.normal_reward_count, "quest", row.category.ToEnumString());
            // The experience is saved at once, so the claim must be too, or a crash would offer it again.
            _ = PDManager.SaveImmediately(eUserData.Quest);
        }
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.FOX_GRADE);
    }

    /// <summary>Has the server grant all rewards of a grade.</summary>
    /// <returns>False if the server refused. The grade can then be marked as claimed all the same.</returns>
    public static async GameTask<bool> ClaimReward(SpecFoxGrade grade)
    {
        // The server compares the grade with the saved experience.
        _ = PDManager.SaveImmediately(eUserData.FoxGrade);
        bool isPaid = await NetworkManager.RequestFoxGradeReward(grade.id);
        if (isPaid)
        {
            PDManager.Data.FoxGrade.AddFoxGradeRewardId(grade.id);
            Guard.Run("Reporting a fox grade reward", () => LogManager.FOX_GRADE_REWARD(grade.id, grade.listReward));
        }
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.FOX_GRADE);
        return isPaid;
    }

    static void AddBonus(eFoxGradeEffect type, int value)
    {
        if (type != eFoxGradeEffect.NONE) Add(_dicBonusEffect, type, value);
    }

    static void Add<T>(Dictionary<T, int> sums, T type, int value) where T : notnull => sums[type] = sums.GetValueOrDefault(type) + value;

    static void Clear()
    {
        _dicBonusEffect.Clear();
        _dicHeroEffect.Clear();
    }
}
