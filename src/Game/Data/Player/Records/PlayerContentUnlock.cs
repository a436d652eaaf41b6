/*
 * Records which contents are unlocked and starts what each one needs. AddUnlocked stores a new
 * key, requests a save and passes the key on to OnUnlocked, which raises first-visit flags,
 * requests badge updates or starts a system. The flag properties hold nothing themselves: they
 * read and write static settings, so instances of the record share the same values.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The unlocked contents and their first-visit flags. The flags are stored in the preferences and also written into the save, so they
/// reach other devices.
/// </summary>
public sealed partial class PlayerContentUnlock : IPlayerDataBase
{
    /// <summary>
    /// These strings are the keys under which the flags are stored, so they must keep their exact
    /// spelling; under a changed key, a flag already set would read as the default, false.
    /// </summary>
    static readonly Setting<bool> trialTower = new("FirstAccessTrailTower", false), necklaceDungeon = new("FirstAccessToNecklaceDungeon", false);
    static readonly Setting<bool> martialArts = new("FirstAccessToMartialArts", false), dream = new("FirstAccessToDream", false);
    static readonly Setting<bool> guild = new("FirstAccessToGuild", false);

    public bool FirstAccessToTrialTowerKey
    {
        get => trialTower.Value;
        set => trialTower.Value = value;
    }

    public bool FirstAccessToNecklaceDungeonKey
    {
        get => necklaceDungeon.Value;
        set => necklaceDungeon.Value = value;
    }

    public bool FirstAccessToMartialArtsKey
    {
        get => martialArts.Value;
        set => martialArts.Value = value;
    }

    public bool FirstAccessToDreamKey
    {
        get => dream.Value;
        set => dream.Value = value;
    }

    public bool FirstAccessToGuildKey
    {
        get => guild.Value;
        set => guild.Value = value;
    }

    /// <param name="key">The name of an <see cref="eContentUnlockKey"/>.</param>
    public void AddUnlocked(string key)
    {
        // A key that is already stored ends here, so its flag isn't raised a second time after the
        // player's first visit.
        if (UnlockedIds.Contains(key)) return;
        UnlockedIds.Add(key);
        PDManager.RequestSave(eUserData.ContentUnlock);
        OnUnlocked(Enum.Parse<eContentUnlockKey>(key));
    }

    /// <summary>
    /// Contents without a case need only the stored key.
    /// </summary>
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
}
