using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The player's level. All experience ever gained decides it; with each level comes a point for his traits.</summary>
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

    /// <summary>Counts the level anew from all experience.</summary>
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
            // Of two levels that cost the same the second one waits for the next experience.
            if (left <= row.exp) break;
        }
        (Level, Exp) = (level, left);
        PDManager.Data.Trait.InitPoint(Level);
        RefreshLevelData();
    }

    /// <summary>The rank among the foxes adds its share.</summary>
    public void AddExp(long exp)
    {
        // In single precision, as the server counts too.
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

    /// <summary>As many levels as the experience pays for.</summary>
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
        if (InGameManager.IsInitialized)
        {
            PopupManager.Show(ePopupType.LEVELUP);
            PopupManager.GetPopup<PopupLevelUp>()?.SetData(Level);
            InGameManager.Hero?.Shine(ePoolFXType.FX_LevelUp);
        }
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_LEVEL);
        MissionConditionSystem.UpdateMission();
    }

    /// <summary>False at the top.</summary>
    public bool ForceAddLevel()
    {
        if (isMaxLevel || CurrLevelData is not { } row) return false;
        AddExp(row.exp - Exp);
        return true;
    }

    public void ForceAddExp(long value) => AddExp(value);

    void RefreshLevelData()
    {
        isMaxLevel = Level == SpecCall.GetMaxPlayerLevel();
        if (currLevelData?.id != Level) currLevelData = SpecCall.GetSpecPlayerLevel(Level);
    }
}
