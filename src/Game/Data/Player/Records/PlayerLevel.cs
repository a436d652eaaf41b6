using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The player's level, derived from the total experience. Each level grants a trait point.</summary>
public sealed partial class PlayerLevel : IPlayerDataBase
{
    SpecPlayerLevel? currLevelData;
    bool isMaxLevel;

    [JsonIgnore] public Callbacks OnExpChanged { get; } = new();
    [JsonIgnore] public Callbacks OnLevelChanged { get; } = new();

    [JsonIgnore]
    public SpecPlayerLevel? CurrLevelData
    {
        get
        {
            RefreshLevelData();
            return currLevelData;
        }
    }

    public void CreateData() => Level = 1;

    public void CheckData() => InitLevel();

    public void InitData() => InitLevel();

    /// <summary>Recomputes the level from the total experience.</summary>
    public void InitLevel()
    {
        if (Level <= 0)
        {
            Level = 1;
            return;
        }

        long left = AccExp;
        int level = 1;
        while (SpecCall.GetSpecPlayerLevel(level) is { exp: > 0 } row && left >= row.exp)
        {
            left -= row.exp;
            level++;
            // If two levels cost the same, the second is left to the next AddExp.
            if (left <= row.exp) break;
        }
        (Level, Exp) = (level, left);
        PDManager.Data.Trait.InitPoint(Level);
        RefreshLevelData();
    }

    /// <summary>Adds the experience plus the fox grade's bonus.</summary>
    public void AddExp(long exp)
    {
        // Single precision is part of the rule: double gives different results for large amounts.
        long bonus = (long)((float)(exp * FoxGradeSystem.GetValue(eFoxGradeEffect.PLAYER_EXP)) * 0.0001f);
        long gain = Utils.AddUpToMax(exp, bonus);
        (AccExp, Exp) = (Utils.AddUpToMax(AccExp, gain), Utils.AddUpToMax(Exp, gain));

        int before = Level;
        if (!isMaxLevel)
        {
            RefreshLevelData();
            if (CanLevelUp()) AddLevel();
        }
        for (int level = before; level < Level; level++) LogManager.SOFT_CURRENCY_EARNED("TRAIT_POINT", 1, "level_up", "level_up");
        PDManager.RequestSave(eUserData.Level);
        OnExpChanged.Raise();
    }

    public bool CanLevelUp() => currLevelData is { exp: > 0 } row && Exp >= row.exp;

    /// <summary>Adds every level that the current experience pays for.</summary>
    public void AddLevel()
    {
        for (RefreshLevelData(); CanLevelUp(); RefreshLevelData())
        {
            Exp -= currLevelData!.exp;
            Level++;
            PDManager.Data.Trait.AddPoint();
        }
        OnLevelChanged.Raise();
        PDManager.RequestSave(eUserData.Level);
        if (InGameManager.IsInitialized) PopupManager.ShowLevelUp(Level);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_LEVEL);
        // Otherwise a quest for a level would stay unfinished until some unrelated recount.
        MissionConditionSystem.UpdateMission();
        // The guide mission does this too, but only while there is one.
        ContentUnlockSystem.CheckCondition(true);
    }

    /// <summary>Returns false at the maximum level.</summary>
    [PublicAPI]
    public bool ForceAddLevel()
    {
        if (isMaxLevel || CurrLevelData is not { } row) return false;
        AddExp(row.exp - Exp);
        return true;
    }

    [PublicAPI]
    public void ForceAddExp(long value) => AddExp(value);

    public void RefreshLevelData()
    {
        isMaxLevel = Level == SpecCall.GetMaxPlayerLevel();
        if (currLevelData?.id != Level) currLevelData = SpecCall.GetSpecPlayerLevel(Level);
    }
}
