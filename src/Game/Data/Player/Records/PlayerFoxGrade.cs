/*
 * Turns the total experience in AccExp into a grade and the part left over within that grade.
 * InitLevel replays the climb from grade 1 and leaves the rest of the game alone; AddExp climbs
 * from the present grade and sets off the offers, adverts, events and saves that a new grade
 * brings. Both loop over CanLevelUp and AddLevel, which rely on IsMaxLevel being up to date.
 * Claimed rewards are tracked apart, by id.
 */
using Newtonsoft.Json;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Shop;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The fox grade, derived from the total experience. Each grade has permanent effects and a one-time reward.</summary>
public sealed partial class PlayerFoxGrade : IPlayerDataBase
{
    static readonly eProductUnlockKey[] offers =
    [
        eProductUnlockKey.FOX_GRADE_1, eProductUnlockKey.FOX_GRADE_2, eProductUnlockKey.FOX_GRADE_3,
        eProductUnlockKey.FOX_GRADE_4, eProductUnlockKey.FOX_GRADE_5, eProductUnlockKey.FOX_GRADE_6,
    ];

    [JsonIgnore] public Callbacks OnLevelUp { get; } = new();
    [JsonIgnore] public Callbacks OnExpChanged { get; } = new();

    /// <summary>The experience gained within the current grade.</summary>
    [JsonIgnore] public long VolatileExp { get; private set; }

    [JsonIgnore] public bool IsMaxLevel { get; private set; }

    /// <summary>Opens the shop offers whose grade has been reached.</summary>
    public static void CheckOffers()
    {
        foreach (var offer in offers) ProductUnlockSystem.CheckKey(offer, false);
    }

    public void CheckData() => InitLevel();

    /// <summary>Recomputes the grade from the total experience, without side effects.</summary>
    public void InitLevel()
    {
        (Level, VolatileExp) = (1, AccExp);
        // The loop below reads this flag, which may still be true from an earlier run. With costs
        // of 100 and 200 for leaving grades 1 and 2, a total of 250 ends at grade 2 with 150 left.
        InitIsMaxLevel();
        while (CanLevelUp()) AddLevel(true);
    }

    /// <summary>
    /// The flag is stored, not computed on reading, so it has to be refreshed after each change of
    /// Level.
    /// </summary>
    public void InitIsMaxLevel() => IsMaxLevel = Level == SpecCall.GetMaxFoxGradeLevel();

    public void AddExp(long exp)
    {
        // Levelling spends VolatileExp but not AccExp, so InitLevel can rebuild the grade from the
        // total.
        AccExp = Utils.AddUpToMax(AccExp, exp);
        VolatileExp = Utils.AddUpToMax(VolatileExp, exp);
        while (CanLevelUp()) AddLevel(false);
        _ = PDManager.SaveImmediately(eUserData.FoxGrade, eUserData.Purchase, eUserData.Currency);
        OnExpChanged.Raise();
    }

    /// <summary>
    /// The cost sits in the row of the grade being left, and an exact match is enough.
    /// </summary>
    public bool CanLevelUp() => !IsMaxLevel && SpecCall.GetFoxGrade(Level) is { } grade && grade.exp <= VolatileExp;

    /// <param name="isFirst">True while recomputing: skips offers, bonuses, events and the save.</param>
    public void AddLevel(bool isFirst)
    {
        if (IsMaxLevel || SpecCall.GetFoxGrade(Level) is not { } grade) return;
        if (UseExp(grade.exp)) Level++;
        InitIsMaxLevel();
        // Recomputing passes through grades that were reached before; going on would add their
        // adverts to today's counts again.
        if (isFirst) return;

        CheckOffers();
        // Level has already gone up, so these are the effects of the new grade, whereas the cost
        // came from the old one.
        if (SpecCall.GetFoxGradeEffect(Level) is { } effects)
        {
            CheckAndApplyEffectFirstTime(effects.bonus_effect_type_1, effects.bonus_effect_value_1);
            CheckAndApplyEffectFirstTime(effects.bonus_effect_type_2, effects.bonus_effect_value_2);
            CheckAndApplyEffectFirstTime(effects.bonus_effect_type_3, effects.bonus_effect_value_3);
        }
        OnLevelUp.Raise();
        FoxGradeSystem.Init();
        _ = PDManager.SaveImmediately(eUserData.FoxGrade, eUserData.Purchase);
    }

    /// <summary>Returns false and changes nothing if the amount is too small.</summary>
    public bool UseExp(long exp)
    {
        if (VolatileExp < exp) return false;
        VolatileExp -= exp;
        return true;
    }

    public bool IsRewardedId(int id) => RewardedIds.Contains(id);

    /// <summary>Records a reward that the server has granted.</summary>
    public void AddFoxGradeRewardId(int id)
    {
        // A repeated id isn't stored twice, but the save still goes out.
        if (!IsRewardedId(id)) RewardedIds.Add(id);
        _ = PDManager.SaveImmediately(eUserData.FoxGrade);
    }

    /// <summary>Adds a new grade's extra adverts to today's counts. Other effects are read through <see cref="FoxGradeSystem"/>.</summary>
    public void CheckAndApplyEffectFirstTime(eFoxGradeEffect key, int value)
    {
        // Values are added to the counts, so calling this twice for the same grade would add them
        // twice. Effects without a case change nothing here.
        var profile = PDManager.Data.Profile;
        switch (key)
        {
            case eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN: profile.AdCountAdShopFreeCoin += value; break;
            case eFoxGradeEffect.SUMMON_EQUIPMENT: profile.AdCountSummonEquipment += value; break;
            case eFoxGradeEffect.SUMMON_PET: profile.AdCountSummonPet += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_GOLD: profile.AdCountDungeonGold += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_GEM: profile.AdCountDungeonGem += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_SKILL: profile.AdCountDungeonSkill += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_ATTRIBUTE_FIRE: profile.AdCountDungeonAttributeFire += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_ATTRIBUTE_ICE: profile.AdCountDungeonAttributeIce += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_ATTRIBUTE_LIGHTNING: profile.AdCountDungeonAttributeLightening += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_MONSTER_CARD: profile.AdCountDungeonMonsterCard += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_NECKLACE: profile.AdCountDungeonNecklace += value; break;
            case eFoxGradeEffect.DUNGEON_ENTER_MARTIAL_ARTS: profile.AdCountDungeonMartialArts += value; break;
        }
    }
}
