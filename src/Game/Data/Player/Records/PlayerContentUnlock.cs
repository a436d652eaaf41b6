using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The unlocked contents and their first-visit flags. The flags are stored in the preferences and also written into the save, so they
/// reach other devices.
/// </summary>
public sealed partial class PlayerContentUnlock : IPlayerDataBase
{
    public bool FirstAccessToTrialTowerKey
    {
        get => IsMarked("FirstAccessTrailTower");
        set => Mark("FirstAccessTrailTower", value);
    }

    public bool FirstAccessToNecklaceDungeonKey
    {
        get => IsMarked("FirstAccessToNecklaceDungeon");
        set => Mark("FirstAccessToNecklaceDungeon", value);
    }

    public bool FirstAccessToMartialArtsKey
    {
        get => IsMarked("FirstAccessToMartialArts");
        set => Mark("FirstAccessToMartialArts", value);
    }

    public bool FirstAccessToDreamKey
    {
        get => IsMarked("FirstAccessToDream");
        set => Mark("FirstAccessToDream", value);
    }

    public bool FirstAccessToGuildKey
    {
        get => IsMarked("FirstAccessToGuild");
        set => Mark("FirstAccessToGuild", value);
    }

    /// <param name="key">The name of an <see cref="eContentUnlockKey"/>.</param>
    public void AddUnlocked(string key)
    {
        if (UnlockedIds.Contains(key)) return;
        UnlockedIds.Add(key);
        PDManager.RequestSave(eUserData.ContentUnlock);
        OnUnlocked(Enum.Parse<eContentUnlockKey>(key));
    }

    void OnUnlocked(eContentUnlockKey key)
    {
        switch (key)
        {
            case eContentUnlockKey.ATTENDANCE:
                TimeManager.CheckAttendance();
                break;
            case eContentUnlockKey.DUNGEON_TRIAL_TOWER:
                FirstAccessToTrialTowerKey = true;
                RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DUNGEON);
                break;
            case eContentUnlockKey.DUNGEON_NECKLACE:
                FirstAccessToNecklaceDungeonKey = true;
                RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DUNGEON);
                break;
            case eContentUnlockKey.MARTIALARTS:
                FirstAccessToMartialArtsKey = true;
                RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.MARTIAL_ARTS);
                break;
            case eContentUnlockKey.DREAM:
                FirstAccessToDreamKey = true;
                RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DREAM_PASS);
                break;
            case eContentUnlockKey.GUILD:
                FirstAccessToGuildKey = true;
                GuildSystem.TryInitialize();
                break;
        }
    }

    static bool IsMarked(string preference) => Preferences.GetInt(preference) == 1;

    static void Mark(string preference, bool isMarked) => Preferences.Set(preference, isMarked ? 1 : 0);
}
