/*
 * Answers the calls about an account: registration, sign-in comparison, country, saved data and
 * nickname. The methods take the uid from the context, except CheckRegistration, which is open and
 * has only the request to go by. They hand the work to the stores and rules of the other part of
 * the class and wrap the result in a reply; a Refusal thrown on the way becomes a status in
 * CallInterceptor.
 */
using Grpc.Core;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

sealed partial class GameEndpoint
{
    /// <summary>Called before login, for the account stored on the device or for an account code.</summary>
    [Open]
    public override Task<CheckRegistrationResponse> CheckRegistration(CheckRegistrationRequest request, ServerCallContext context) =>
        Answer(new CheckRegistrationResponse { AccountState = accounts.StateOf(request.CommonRequestParam ?? new()) });

    /// <summary>
    /// The player confirms by typing the nickname, which must match exactly, including case. The
    /// check comes first, so a mismatch leaves guild, scores and account untouched.
    /// </summary>
    public override Task<UnregisterResponse> Unregister(UnregisterRequest request, ServerCallContext context)
    {
        int uid = context.Uid();
        if (request.Nickname != nicknames.Of(uid)) throw new Refusal(GameErrorCodes.UnregisterNicknameUnmatch);
        guildRules.Forget(uid);
        scores.Forget(uid);
        accounts.Unregister(uid);
        return Answer(new UnregisterResponse { Uid = uid });
    }

    /// <summary>Returns an empty reply if the sign-in is unused or belongs to the caller.</summary>
    [Reading]
    public override Task<CompareAuthIdResponse> CompareAuthId(CompareAuthIdRequest request, ServerCallContext context)
    {
        // An owner of 0 means that no account uses the sign-in.
        int uid = accounts.OwnerOf(request.AuthId);
        if (uid == 0 || uid == context.Uid()) return Answer(new CompareAuthIdResponse());

        // These are the figures of the account that owns the sign-in, not of the caller.
        var (profile, balances) = (profiles.Of(uid), wallet.Of(uid));
        // The last login is sent as whole seconds of the tick count, with the fraction dropped:
        // 25,000,000 ticks give 2.
        return Answer(new CompareAuthIdResponse
        {
            CompareData = new CompareData
            {
                Uid = uid,
                Stage = profile.Stage,
                Level = profile.Level,
                Jewel = balances.Jewel,
                TicketCostume = balances.TicketCostume,
                FreeCoin = balances.FreeCoin,
                CardStone = balances.CardStone,
                NickName = nicknames.Of(uid),
                LastLoginTimeSecond = accounts.LastSeen(uid).Ticks / TimeSpan.TicksPerSecond,
            },
        });
    }

    public override Task<UserCountrySetResponse> UserCountrySet(UserCountrySetRequest request, ServerCallContext context)
    {
        accounts.SetCountry(context.Uid(), request.Country);
        return Answer(new UserCountrySetResponse { Country = request.Country });
    }

    /// <summary>
    /// Count is the number of entries in the request, not a figure reported by the store.
    /// </summary>
    public override Task<UserDataSaveResponse> UserDataSave(UserDataSaveRequest request, ServerCallContext context)
    {
        saves.Store(context.Uid(), request.UserDataInfos);
        return Answer(new UserDataSaveResponse { Count = request.UserDataInfos.Count });
    }

    [Reading]
    public override Task<UserDataLoadResponse> UserDataLoad(UserDataLoadRequest request, ServerCallContext context) =>
        Answer(new UserDataLoadResponse { UserDataInfos = { saves.Load(context.Uid(), request.Categories) } });

    [Reading]
    public override Task<GetUserNicknameResponse> UserNicknameGet(GetUserNicknameRequest request, ServerCallContext context) =>
        Answer(new GetUserNicknameResponse { NicknameInfo = new Nickname { NickName = nicknames.Of(context.Uid()) } });

    /// <summary>
    /// Only asks whether the name is taken and reserves nothing, so UserNicknameSet can still find
    /// it gone a moment later.
    /// </summary>
    [Reading]
    public override Task<GetUserNicknameResponse> NicknameGet(GetNicknameRequest request, ServerCallContext context) =>
        Answer(new GetUserNicknameResponse
        {
            NicknameInfo = new Nickname { NickName = request.NickName, IsDup = nicknames.IsTaken(context.Uid(), request.NickName) },
        });

    /// <summary>
    /// A name that can't be set is no refusal: the call succeeds with IsDup true. The balances are
    /// read after the attempt, so they show its effect on the wallet.
    /// </summary>
    public override Task<UserNicknameResponse> UserNicknameSet(UserNicknameRequest request, ServerCallContext context)
    {
        bool isSet = nicknames.TrySet(context.Uid(), request.NickName);
        return Answer(new UserNicknameResponse
        {
            NicknameInfo = new Nickname { NickName = request.NickName, IsDup = !isSet },
            HardCurrency = wallet.Of(context.Uid())
        });
    }
}
