/*
 * Keeps a local picture of the player's guild, its members, the applications and the player's
 * rank. Start must run first: it clears old state and makes the client ready, after which
 * TryInitialize can begin the first load. A reload goes from GetGuildInfoByUidAsync through
 * RefreshGuildInfo, which stores guild and members, or through OnRemoved to EndMembership if the
 * guild is gone. Other operations can run while a reload waits, so HasChanged decides whether its
 * reply still applies.
 */
using System.Diagnostics.CodeAnalysis;
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Guilds;

/// <summary>The player's guild as the guild service last reported it, and every operation on it.</summary>
public static partial class GuildSystem
{
    static List<WrapGuildMember> _members = [];
    static List<GuildApplication> _guildApplications = [];
    /// <summary>
    /// Outlives the membership, so a departure can still be logged with a rank. Only Forget and a
    /// successful ranking request change it.
    /// </summary>
    static MyRankInfo? _myGuildRank;
    static bool isClientReady, _isFirstInitialize;

    /// <summary>
    /// New callback objects drop the old handlers, so code that still needs these events must add
    /// its handlers again after a reset.
    /// </summary>
    static GuildSystem() => StaticState.ResetBy(static () =>
    {
        Forget();
        (OnEventGuildRefresh, OnEventGuildRaidChanged, OnEventGuildRaidOpened, OnEventGuildRaidClosed) = (new(), new(), new(), new());
    });

    /// <summary>
    /// A reload that finds a guild raises this twice, in RefreshGuildInfo and at its own end, so
    /// handlers must stand repeated calls.
    /// </summary>
    public static Callbacks OnEventGuildRefresh { get; private set; } = new();

    /// <summary>Blocks input. A flag, not a count: the first of several operations to finish clears it.</summary>
    public static bool IsLoading { get; private set; }

    /// <summary>
    /// Null before the first load as well as without a guild. A refresh stores another object, so
    /// one held across an await may be out of date.
    /// </summary>
    public static Guild? MyGuild { get; private set; }

    public static bool HasGuild => MyGuild is not null;

    public static stGuildLogo GuildLogo { get; private set; } = stGuildLogo.Default;

    /// <summary>The player's own record comes first.</summary>
    public static IReadOnlyList<WrapGuildMember> MyGuildMembers => _members;

    /// <summary>Stays the same object across reloads.</summary>
    public static WrapGuildMember? MyGuildMember { get; private set; }

    public static GuildMemberRole MyRole => MyGuildMember?.Role ?? GuildMemberRole.Unspecified;

    public static bool IsMaster => HasGuild && MyRole == GuildMemberRole.Master;

    [PublicAPI]
    public static bool IsSubMaster => MyRole == GuildMemberRole.Submaster;

    /// <summary>
    /// Uses the counts in the guild's record, not the length of the member list. 30 of 30 is full;
    /// without a guild the result is false.
    /// </summary>
    public static bool IsMaxMembers => MyGuild is { } guild && guild.MemberCount >= guild.MaxMemberCount;

    /// <summary>The player joined less than a day ago.</summary>
    [PublicAPI]
    public static bool IsNewMember => MyGuildMember is { } own && TimeManager.Now - own.JoinedDateTime < TimeSpan.FromDays(1);

    /// <summary>Replaced by each fetch, never changed in place.</summary>
    public static IReadOnlyList<GuildApplication> GuildApplications => _guildApplications;

    public static int GuildApplicationCount => IsMaster ? _guildApplications.Count : 0;

    static GuildGrpcManager Client => GuildGrpcManager.Instance;

    static PlayerData Player => PDManager.NormalThemeData;

    /// <summary>Call after the login, once the player data is loaded.</summary>
    public static async GameTask Start()
    {
        // Also clears isClientReady, so a TryInitialize from elsewhere does nothing until the wait
        // below is over.
        Forget();
        GuildChatSystem.Close();
        OpenClient();
        await Wait.Until(static () => InGameManager.IsInitialized);
        isClientReady = true;
        TryInitialize();
    }

    /// <summary>The first load, once guilds are unlocked. If the service cannot be reached, it is tried again at the next hour.</summary>
    public static void TryInitialize()
    {
        if (isClientReady && !_isFirstInitialize && ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.GUILD)) _ = LoadFirst();
    }

    static async GameTask LoadFirst()
    {
        // Set before the first await, so that a second call during the load does not start
        // another.
        _isFirstInitialize = true;
        TimeManager.OnTick.Add(CheckGuildRaidSeasonEnd);
        if (!await TryReload())
        {
            // Otherwise TryInitialize would turn the hourly attempt away.
            _isFirstInitialize = false;
            TimeManager.OnNextHour.Add(TryInitialize);
            return;
        }
        await UpdateMemberMetadataAsync(true);
    }

    /// <summary>Reloads the player's guild and notices a kick. Returns false if the service refuses.</summary>
    public static async GameTask<bool> GetGuildInfoByUidAsync()
    {
        var (before, wasMaster) = (MyGuild, IsMaster);
        var reply = await Ask(static () => Client.GetGuildInfoByUidAsync());
        if (!CheckException(reply.CommonResponseData)) return false;
        // The newer state wins. If the player left guild 7 during the call, the IDs are null and
        // 7, and a reply that still lists guild 7 is dropped.
        if (HasChanged(before)) return true;

        // No guild in the reply but one here means a removal. Leave entries for other guilds are
        // passed over; without a match, null is handed on.
        if (reply.GuildInfo?.Guild is null && MyGuild is { } lost)
        {
            OnRemoved(reply.GuildLeaveInfos.LastOrDefault(entry => entry.GuildId == lost.GuildId));
            return true;
        }

        await RefreshGuildInfo(reply.GuildInfo);
        // Has to read the profile before the next line sets it: a guild now and false there count
        // as a new joining.
        if (HasGuild && !Player.Guild.Profile.HasGuild) LogParticipation("join");
        Player.Guild.Profile.HasGuild = HasGuild;
        await RefreshRaidInfo();
        // Fetched when the player becomes master, which includes the first load, but not on later
        // reloads, where wasMaster is already true.
        if (IsMaster && !wasMaster) await GuildApplicationListAsync();
        UpdateBadges();
        OnEventGuildRefresh.Raise();
        return true;
    }

    /// <summary>The membership has changed since the reload began, so the reply is out of date.</summary>
    static bool HasChanged(Guild? before) => MyGuild?.GuildId != before?.GuildId;

    /// <param name="departure">A kick, or the player's own leaving whose reply was lost. Null if the guild is gone.</param>
    static void OnRemoved(GuildLeaveInfo? departure)
    {
        LogParticipation("leave");
        if (departure?.Status == GuildLeaveStatus.Kick) Toast("PopupGuild_Toast_Kicked");
        // First, because closing a raid's result reopens the guild's screens for a member.
        EndMembership(departure is null ? TimeManager.Seconds : TimeManager.GetUnixServerTimeToClientTimeSec((uint)departure.LeavedAt));
        PopupManager.ShutDownGuildPopup();
    }

    /// <param name="seconds">When the wait before joining again starts.</param>
    static void EndMembership(long seconds)
    {
        // Comes before the chat is closed: once MyGuild is null, EnterTeam can't enter the room
        // again.
        ClearGuildInfo();
        _guildApplications = [];
        GuildChatSystem.Command_ExitTeam();
        UpdateBadges();
        Player.Guild.SetGuildKickedSecond(seconds);
    }

    /// <summary>
    /// The popups close at once while the reload runs unawaited. Its reply, not this call, ends the
    /// membership through OnRemoved.
    /// </summary>
    [PublicAPI]
    public static void OnKicked()
    {
        PopupManager.ShutDownGuildPopup();
        _ = GetGuildInfoByUidAsync();
    }

    public static async GameTask GuildInfoAsync()
    {
        if (MyGuild is not { } guild) return;
        var reply = await Ask(() => Client.GetGuildInfoAsync(guild.GuildId));
        if (CheckException(reply.CommonResponseData)) await RefreshGuildInfo(reply.GuildInfo);
    }

    public static async GameTask RefreshGuildInfo(GuildInfo? guildInfo)
    {
        if (guildInfo?.Guild is null) return;
        var before = MyGuild;
        var rankInfos = await GetGuildRaidRankByGuildId(guildInfo.Guild.GuildId);
        // A failed request keeps the earlier rank, while a success without a ranking clears it.
        if (await NetworkManager.GuildRaidRank(eGuildRankSearchType.CUR_SEASON) is (true, var ranking)) _myGuildRank = ranking?.MyRank;
        // Founding passes this check too: the guild was null before the requests and still is, so
        // the new one is stored.
        if (!HasChanged(before)) RefreshGuildInfo(guildInfo, rankInfos);
    }

    /// <summary>
    /// Has no await, so guild and members change in one go. The guild goes first, because
    /// RefreshGuildMember returns when there is none.
    /// </summary>
    public static void RefreshGuildInfo(GuildInfo? guildInfo, IReadOnlyList<RankInfo> rankInfos)
    {
        if (guildInfo?.Guild is null) return;
        RefreshGuild(guildInfo.Guild);
        RefreshGuildMember(guildInfo.GuildMembers, rankInfos);
        OutputGuildLog();
        OnEventGuildRefresh.Raise();
    }

    public static void RefreshGuild(Guild guild) => (MyGuild, GuildLogo) = (guild, stGuildLogo.Parse(guild.Logo));

    public static void RefreshGuildMember(IEnumerable<GuildMember> members, IReadOnlyList<RankInfo> rankInfos)
    {
        if (!HasGuild) return;
        _members = WrapGuildMember.WrapAll(members, rankInfos);
        if (_members.Find(static member => member.Member.Uid == Client.Uid) is not { } own) return;

        // From [A, own, B] the list becomes [own, A, B]. An existing MyGuildMember takes over the
        // new data and the new wrapper is discarded; on the first load the wrapper itself is kept.
        MyGuildMember?.Update(own.Member, own.RankInfo);
        _members.Remove(own);
        _members.Insert(0, MyGuildMember ??= own);
    }

    public static bool TryGetGuildMemberData(long userUid, [NotNullWhen(true)] out WrapGuildMember? member) =>
        (member = _members.Find(other => other.Member.Uid == userUid)) is not null;

    public static void ClearGuildInfo() => (MyGuild, GuildLogo, _members, MyGuildMember) = (null, stGuildLogo.Default, [], null);

    /// <summary>Uploads what other members see of the player.</summary>
    /// <param name="isLoading">Blocks input meanwhile.</param>
    public static async GameTask<bool> UpdateMemberMetadataAsync(bool isLoading)
    {
        if (MyGuildMember?.MetaData is not { } own) return false;
        own.UpdateMyMetaData();
        // Quiet, so a missing answer yields an empty reply: both tests below fail and the result
        // is false without a toast.
        var reply = await Ask(() => Client.UpdateMemberMetadataAsync(own.ToJson()), isLoading, isQuiet: true);
        if (CheckException(reply.CommonResponseData))
        {
            OnEventGuildRefresh.Raise();
            return true;
        }
        // The player may have been removed unnoticed. TryReload finds out and turns a missing
        // answer into false.
        if (ErrorOf(reply.CommonResponseData) == GuildErrorCode.CommonNotGuildMember) await TryReload();
        return false;
    }

    [PublicAPI]
    public static async GameTask<GuildUserMetaData?> GetMemberMetadataAsync(int targetMemberUid)
    {
        var reply = await Ask(() => Client.GetMemberMetadataAsync(targetMemberUid));
        return CheckException(reply.CommonResponseData) ? new GuildUserMetaData(reply.MemberMetadata) : null;
    }

    public static bool CheckIsMaster(bool isShowToast)
    {
        if (!IsMaster && isShowToast) ShowGuildErrorToast(GuildErrorCode.CommonPermissionDenied);
        return IsMaster;
    }

    /// <summary>
    /// Several codes share one text. A code without a case of its own shows its enum name,
    /// unlocalized.
    /// </summary>
    public static void ShowGuildErrorToast(GuildErrorCode error) => PopupManager.ShowToast(error switch
    {
        GuildErrorCode.CommonPermissionDenied or GuildErrorCode.DeleteKickPermissionDenied or GuildErrorCode.DeleteMasterCannotKick =>
            "GUILD_NO_PERMISSION".Localize(),
        GuildErrorCode.CommonNotGuildMember => "GUILD_NO_GUILD".Localize(),
        GuildErrorCode.DeleteInternalError or GuildErrorCode.DeletePendingApplications => "GUILD_DELETE_FAIL".Localize(),
        GuildErrorCode.DeleteMasterCannotLeave => "GUILD_MASTER_NO_LEAVE".Localize(),
        _ => error.ToString(),
    });

    static void Toast(string key) => PopupManager.ShowToast(key.Localize());

    static void UpdateBadges() => RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GUILD);

    static void LogParticipation(string type) => LogManager.GUILD_PARTICIPATION(type, _myGuildRank?.Rank ?? -1);

    static void Forget()
    {
        ClearGuildInfo();
        (_guildApplications, _myGuildRank, GuildRaidInfo) = ([], null, null);
        // Sets the season flag directly, not through SetGuildRaidSeasonState, so
        // OnEventGuildRaidClosed is not raised.
        isClientReady = _isFirstInitialize = IsLoading = GuildRaidSeasonOpen = false;
    }
}
