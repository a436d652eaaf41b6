/*
 * Keeps account-wide player state and the lists derived from it. CheckData fills what the save
 * lacks, then builds the unread notices from listNoti and the stored NotificationRead ids;
 * AddReadNoti repeats that last step after a notice is read. Clover buffs are looked up through
 * GetCloverBuff, which creates a missing entry, so the other buff methods need no null checks.
 * Changes to the nickname and the read notices request a save themselves, while the buff methods
 * request none.
 */
using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Clover;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>Account-wide state: nickname, login times, daily allowances, counters and clover buffs.</summary>
public sealed partial class PlayerProfile : IPlayerDataBase
{
    static readonly eCloverBuffType[] buffs =
    [
        eCloverBuffType.ATK_POWER_RATE_UP, eCloverBuffType.MAX_HP_RATE_UP, eCloverBuffType.BOSS_DAMAGE_UP, eCloverBuffType.GOLD_GAIN_RATE_UP,
        eCloverBuffType.TIME_SCALE,
    ];

    [JsonIgnore] public Callbacks OnNickNameChanged { get; } = new();

    /// <summary>The notices visible to this account.</summary>
    [JsonIgnore] public List<SpecNotification> listNoti { get; } = [];

    [JsonIgnore] public List<SpecNotification> listNoti_NotRead { get; } = [];

    /// <summary>Calendar days, so 1 from the first midnight on.</summary>
    [JsonIgnore] public long DaysSinceFirstLogin => TimeManager.NowDays - FirstLoginTimeSecond / TimeSpan.SecondsPerDay;

    public void CheckData()
    {
        AttendanceData ??= new AttendanceData { Day = 1 };
        if (CloverBuffs.Count == 0)
        {
            foreach (var type in buffs) GetCloverBuff(type);
            // The speed buff starts switched on, but IsActiveTimeSpeed still returns false until
            // the timed buffs are running.
            GetCloverBuff(eCloverBuffType.TIME_SCALE).IsActiveBuff = true;
        }
        InitNotiListNotRead();
    }

    public CloverBuffData GetCloverBuff(eCloverBuffType buffType)
    {
        foreach (var held in CloverBuffs)
            if (held.BuffType == (int)buffType) return held;

        var buff = new CloverBuffData();
        buff.Init(buffType);
        CloverBuffs.Add(buff);
        return buff;
    }

    [PublicAPI]
    public double GetCloverBuffValue(eHeroEffect buffType) => GetCloverBuff(CloverBuffSystem.GetCloverBuffType(buffType)).Spec.buff_value;

    /// <summary>
    /// At least four timed entries must exist (the five in buffs less one), and none of them may be
    /// inactive. The count matters because All is true for an empty list, and a half-filled one
    /// could pass too.
    /// </summary>
    public bool IsCloverBuffAllActive() =>
        CloverBuffs.Count(static buff => buff.IsTimed) >= buffs.Length - 1 && CloverBuffs.All(static buff => buff.IsActiveBuff || !buff.IsTimed);

    /// <summary>Turns the game-speed buff on once all timed buffs are running.</summary>
    public void CheckAndOnTimeScaleBuff()
    {
        if (IsCloverBuffAllActive()) GetCloverBuff(eCloverBuffType.TIME_SCALE).IsActiveBuff = true;
    }

    /// <summary>Requires all timed buffs, and that the player has not switched the speed off.</summary>
    public bool IsActiveTimeSpeed() => IsCloverBuffAllActive() && GetCloverBuff(eCloverBuffType.TIME_SCALE).IsActiveBuff;

    public string GetUserNickName() => Nickname.Length > 0 ? Nickname : $"User_{GrpcManager.GetUserUid()}";

    public void ChangeNickName(string nameToChange)
    {
        Nickname = nameToChange;
        // The dream's profile is temporary, so the normal one is updated too.
        PDManager.NormalThemeData.Profile.Nickname = nameToChange;
        // Raised after both names are set, so a listener that reads either gets the new one.
        OnNickNameChanged.Raise();
        PDManager.RequestSave(eUserData.Profile);
    }

    public void AddReadNoti(int id)
    {
        if (!NotificationRead.Contains(id)) NotificationRead.Add(id);
        InitNotiListNotRead();
        PDManager.RequestSave(eUserData.Profile);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.POSTBOX_NOTIFICATION);
    }

    public void InitNotiListNotRead()
    {
        // Queried only while the list is empty, so notices already loaded are kept for later
        // calls.
        if (listNoti.Count == 0) listNoti.AddRange(SpecCall.GetNotificationAll(true));
        listNoti_NotRead.Clear();
        listNoti_NotRead.AddRange(listNoti.Where(notice => !NotificationRead.Contains(notice.id)));
    }
}
