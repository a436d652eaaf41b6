using Newtonsoft.Json;
using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Systems.Shop;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The rank among the foxes. All experience ever gained decides it; each grade has effects for good and a reward to be claimed.</summary>
public sealed partial class PlayerFoxGrade : IPlayerDataBase
{
    static readonly eProductUnlockKey[] offers =
    [
        eProductUnlockKey.FOX_GRADE_1, eProductUnlockKey.FOX_GRADE_2, eProductUnlockKey.FOX_GRADE_3,
        eProductUnlockKey.FOX_GRADE_4, eProductUnlockKey.FOX_GRADE_5, eProductUnlockKey.FOX_GRADE_6,
    ];

    [JsonIgnore] public Callbacks OnLevelUp { get; } = new();
    [JsonIgnore] public Callbacks OnExpChanged { get; } = new();

    /// <summary>Gained since the last grade.</summary>
    [JsonIgnore] public long VolatileExp { get; private set; }

    [JsonIgnore] public bool IsMaxLevel => Level == SpecCall.GetMaxFoxGradeLevel();

    /// <summary>Opens the shop offers whose grade has been reached.</summary>
    public static void CheckOffers()
    {
        foreach (var offer in offers) ProductUnlockSystem.CheckKey(offer, false);
    }

    public void CheckData() => InitLevel();

    /// <summary>Counts the grade anew from all experience, without the celebrations.</summary>
    public void InitLevel()
    {
        (Level, VolatileExp) = (1, AccExp);
        while (CanLevelUp()) AddLevel(true);
    }

    public void AddExp(long exp)
    {
        AccExp = Utils.AddUpToMax(AccExp, exp);
        VolatileExp = Utils.AddUpToMax(VolatileExp, exp);
        while (CanLevelUp()) AddLevel(false);
        _ = PDManager.SaveImmediately(eUserData.FoxGrade, eUserData.Purchase, eUserData.Currency);
        OnExpChanged.Raise();
    }

    public bool CanLevelUp() => !IsMaxLevel && SpecCall.GetFoxGrade(Level) is { } grade && grade.exp <= VolatileExp;

    /// <param name="isFirst">Only the record changes: the grade was celebrated before.</param>
    public void AddLevel(bool isFirst)
    {
        if (IsMaxLevel || SpecCall.GetFoxGrade(Level) is not { } grade) return;
        if (UseExp(grade.exp)) Level++;
        if (isFirst) return;

        CheckOffers();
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

    /// <summary>False, and nothing happens, when there is less than that.</summary>
    public bool UseExp(long exp)
    {
        if (VolatileExp < exp) return false;
        VolatileExp -= exp;
        return true;
    }

    public bool IsRewardedId(int id) => RewardedIds.Contains(id);

    /// <summary>The server has given the grade's reward.</summary>
    public void AddFoxGradeRewardId(int id)
    {
        if (!IsRewardedId(id)) RewardedIds.Add(id);
        _ = PDManager.SaveImmediately(eUserData.FoxGrade);
    }

    /// <summary>More adverts a day count from today on; the other effects are read where they matter.</summary>
    public void CheckAndApplyEffectFirstTime(eFoxGradeEffect key, int value)
    {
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
