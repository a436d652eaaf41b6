/*
 * Takes the player into a guild and out of it again, and lets a master manage one. An operation
 * first tests what is known locally, then asks the service through Ask, and on success updates the
 * shared state from the reply, by a reload or through EndMembership. A refusal comes back as a
 * result value, whereas a missing answer leaves as an UnansweredException and cancels the caller's
 * sequence as well.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;

namespace Thornvale.Game.Systems.Guilds;

/// <content>Founding, joining, managing and leaving.</content>
public static partial class GuildSystem
{
    /// <summary>The results of <see cref="DeleteGuildAsync"/>.</summary>
    public const int Deleted = 0, MembersRemain = 1, NotDeleted = 2;

    const string CreationPlace = "guild_create";

    public static int CreationPrice => SpecCall.Option(eOption.CREATE_GUILD_JEWEL);

    /// <summary>
    /// The exact price is enough: at a price of 300, 300 gems pass and 299 do not.
    /// </summary>
    public static bool CanPayCreation => Player.Currency.GetAmount(eCurrencyType.GEM) >= CreationPrice;

    /// <summary>
    /// Founding comes first and payment second, so true means that the guild exists, not that the
    /// price was taken. False covers local refusals and those of the service.
    /// </summary>
    public static async GameTask<bool> TryCreateGuildAsync(string guildName, GuildJoinType joinType, string guildDesc, stGuildLogo stGuildLogo,
        int minRequiredValue, int serverId)
    {
        // Without a known guild this costs a reload, which may find one. For a member the test
        // ends before CheckGuildReJoin runs.
        if (await IsMemberAlready() || !Player.Guild.CheckGuildReJoin(true)) return false;
        if (!CanPayCreation)
        {
            Toast("PopupGuild_Warning_Not_Enough_Jewel");
            return false;
        }

        string metadata = new GuildUserMetaData().ConvertDefaultMetaData();
        GuildCreateResponse reply;
        try
        {
            reply = await Ask(() => Client.CreateGuildAsync(guildName, joinType, serverId, guildDesc, stGuildLogo.ToJson(),
                SpecCall.Option(eOption.MAX_GUILD_MEMBER_COUNT), minRequiredValue, "", metadata));
        }
        catch (UnansweredException)
        {
            // The guild may have been founded and paid for.
            await NetworkManager.RequestGetHardCurrency();
            // Rethrown, because false would say that no guild was founded, and that is not known
            // here.
            throw;
        }
        if (!CheckException(reply.CommonResponseData))
        {
            // A status outside the guild service's own codes gives null, which matches neither
            // case and ends in the general failure toast.
            var error = ErrorOf(reply.CommonResponseData);
            if (error == GuildErrorCode.CreateAlreadyHaveGuild) TellMemberAlready();
            else Toast(error == GuildErrorCode.CreateAlreadyExist ? "PopupGuild_Toast_Guild_Already_Exist" : "PopupGuild_Toast_Guild_Create_Fail");
            return false;
        }

        // Has to happen before the refresh, which builds the member list from these same records.
        if (reply.GuildInfo.GuildMembers.FirstOrDefault(static member => member.Role == GuildMemberRole.Master) is { MemberMetadata: "" } master)
            master.MemberMetadata = metadata;
        await RefreshGuildInfo(reply.GuildInfo);
        await JewelConsumeByCreateGuild(guildName, reply.GuildInfo.Guild.GuildId);
        await RefreshRaidInfo();
        UpdateBadges();
        LogParticipation("create");
        return true;
    }

    /// <summary>The game server takes the price after the guild exists. The guild stands even if it refuses.</summary>
    public static async GameTask JewelConsumeByCreateGuild(string guildName, int guildId)
    {
        // A refused payment only leaves out the spending entry; the founding is logged either way,
        // with the outcome.
        bool isPaid = await NetworkManager.RequestGuildCreate(guildId);
        if (isPaid) LogManager.HARD_CURRENCY_SPENT(eCurrencyType.GEM, CreationPrice, CreationPlace, CreationPlace);
        LogManager.CREATE_GUILD(guildName, guildId, isPaid);
    }

    public static async GameTask<GuildJoinStatus> RequestJoinAsync(int guildId)
    {
        if (!Player.Guild.CheckGuildReJoin(false) || await IsMemberAlready()) return GuildJoinStatus.Unspecified;
        // The flag is ignored. A refused query has an empty list, so it does not block the
        // request, but one pending application does.
        if (await TryGetMemberApplicationListAsync() is (_, { Count: > 0 }))
        {
            Toast("PopupGuild_Toast_Join_Only_One");
            return GuildJoinStatus.Unspecified;
        }

        var reply = await Ask(() => Client.RequestJoinAsync(guildId, new GuildUserMetaData().ConvertDefaultMetaData()));
        // A toast needs both a failed status and an unspecified join status. A reply that names a
        // join status is passed to the caller without one.
        if (!CheckException(reply.CommonResponseData) && reply.Status == GuildJoinStatus.Unspecified)
        {
            var error = ErrorOf(reply.CommonResponseData);
            if (error is null) Toast("PopupGuild_Toast_Guild_Join_Fail");
            else if (error == GuildErrorCode.UpdateFullMember) Toast("PopupGuild_Toast_Full_Member");
        }
        // Runs after a refusal too. If the request made the player a member at once, the guild is
        // loaded before the caller sees the status.
        await GetGuildInfoByUidAsync();
        return reply.Status;
    }

    /// <summary>
    /// Only a missing guild is checked with the service; a known one is believed without a call.
    /// When the result is true, the player has already been told.
    /// </summary>
    static async GameTask<bool> IsMemberAlready()
    {
        if (!HasGuild) await GetGuildInfoByUidAsync();
        if (HasGuild) TellMemberAlready();
        return HasGuild;
    }

    static void TellMemberAlready()
    {
        PopupManager.ShutDownGuildPopup();
        Toast("PopupGuild_Toast_Guild_Already");
    }

    public static async GameTask<bool> AcceptJoinAsync(int applicationId)
    {
        if (GuildThatTakesApplications() is null) return false;
        var status = (await Ask(() => Client.AcceptJoinAsync(applicationId))).CommonResponseData;
        if (!CheckException(status))
        {
            Toast(ErrorOf(status) == GuildErrorCode.UpdateFullMember ? "PopupGuild_Toast_Full_Member" : "PopupGuild_Toast_Guild_Accept_Fail");
            return false;
        }
        // Fetches the guild and its members only. GuildApplications keeps the accepted entry until
        // the list is next fetched.
        await GuildInfoAsync();
        return true;
    }

    public static async GameTask<bool> RejectJoinAsync(int applicationId) =>
        GuildThatTakesApplications() is not null && CheckException((await Ask(() => Client.RejectJoinAsync(applicationId))).CommonResponseData);

    /// <summary>False also when the application has been accepted meanwhile; the player then has a guild.</summary>
    public static async GameTask<bool> CancelApplicationAsync(int applicationId)
    {
        if (IsMaster) return false;
        // An acceptance shows up only through a reload. If the reload is refused and no guild is
        // known, the cancellation still goes out.
        await GetGuildInfoByUidAsync();
        return !HasGuild && CheckException((await Ask(() => Client.CancelApplicationAsync(applicationId))).CommonResponseData);
    }

    public static async GameTask<bool> TryChangeMasterSpecificUserAsync(int memberUid)
    {
        if (!await ChangeMaster(AssignMasterMethod.SpecificUser, memberUid)) return false;
        OnEventGuildRefresh.Raise();
        return true;
    }

    [PublicAPI]
    public static GameTask<bool> TryChangeMasterOldestFirstAsync() => ChangeMaster(AssignMasterMethod.OldestFirst, 0);

    [PublicAPI]
    public static GameTask<bool> TryChangeMasterRandomAsync() => ChangeMaster(AssignMasterMethod.Random, 0);

    /// <summary>
    /// The new roles arrive with the reply's member list, so MyRole and IsMaster change in
    /// RefreshGuildMember.
    /// </summary>
    static async GameTask<bool> ChangeMaster(AssignMasterMethod method, int targetUid)
    {
        if (LedGuild() is not { } guild) return false;
        var reply = await Ask(() => Client.ChangeMasterAsync(guild.GuildId, method, targetUid));
        if (!CheckException(reply.CommonResponseData)) return false;

        RefreshGuildMember(reply.GuildMembers, await GetGuildRaidRankByGuildId(guild.GuildId));
        // Requested after the members are refreshed, because GuildApplicationCount turns 0 once
        // the player is no longer master.
        UpdateBadges();
        return true;
    }

    /// <summary>Changes the settings that are not null.</summary>
    public static async GameTask<bool> UpdateGuildInfoAsync(string? guildName, stGuildLogo? guildLogo, string? guildDesc, int? minRequiredValue,
        GuildJoinType? joinType)
    {
        if (LedGuild() is not { } guild) return false;
        if ((guildName, guildLogo, guildDesc, minRequiredValue, joinType) is (null, null, null, null, null)) return true;
        // The list can be fetched only while the guild is not yet Auto, so this comes before the
        // edit. With two applications waiting, the fetch succeeds, the count is 2 and the edit
        // stops. If the fetch is refused, the condition fails and the edit is sent.
        if (joinType == GuildJoinType.Auto && guild.JoinType != joinType && await GuildApplicationListAsync() && GuildApplicationCount > 0)
        {
            ShowGuildErrorToast(GuildErrorCode.DeletePendingApplications);
            return false;
        }

        // A copy, so that a refused edit does not show as done.
        var edited = new Guild(guild)
        {
            Name = guildName ?? guild.Name,
            Logo = guildLogo?.ToJson() ?? guild.Logo,
            Description = guildDesc ?? guild.Description,
            MinimumRequiredValue = minRequiredValue ?? guild.MinimumRequiredValue,
            JoinType = joinType ?? guild.JoinType,
        };
        var reply = await Ask(() => Client.UpdateGuildInfoAsync(edited));
        if (!CheckException(reply.CommonResponseData)) return false;

        RefreshGuild(reply.Guild);
        OnEventGuildRefresh.Raise();
        return true;
    }

    public static async GameTask<bool> LeaveGuildAsync()
    {
        if (MyGuild is not { } guild)
        {
            ShowGuildErrorToast(GuildErrorCode.CommonNotGuildMember);
            return false;
        }
        LogParticipation("leave");
        if (IsMaster)
        {
            ShowGuildErrorToast(GuildErrorCode.DeleteMasterCannotLeave);
            return false;
        }
        if (!CheckException((await Ask(() => Client.LeaveGuildAsync(guild.GuildId))).CommonResponseData)) return false;

        EndMembership(TimeManager.Seconds);
        return true;
    }

    public static async GameTask<bool> KickUserAsync(int targetMemberUid)
    {
        if (LedGuild() is not { } guild) return false;
        var reply = await Ask(() => Client.KickUserAsync(guild.GuildId, targetMemberUid));
        if (!CheckException(reply.CommonResponseData)) return false;

        RefreshGuildMember(reply.GuildMembers, await GetGuildRaidRankByGuildId(guild.GuildId));
        OnEventGuildRefresh.Raise();
        return true;
    }

    /// <returns><see cref="Deleted"/>, <see cref="MembersRemain"/> or <see cref="NotDeleted"/>.</returns>
    public static async GameTask<int> DeleteGuildAsync()
    {
        // Members or the player's role may have changed, so the tests below need a fresh state.
        // After a refused reload they use the old one.
        await GetGuildInfoByUidAsync();
        if (LedGuild() is not { } guild) return NotDeleted;
        // The player's own record counts too: 1 means alone, and 2 already gives MembersRemain.
        if (_members.Count > 1) return MembersRemain;
        if (!CheckException((await Ask(() => Client.DeleteGuildAsync(guild.GuildId))).CommonResponseData)) return NotDeleted;

        LogParticipation("leave");
        EndMembership(TimeManager.Seconds);
        return Deleted;
    }
}
