/*
 * Plays one client of the game server over gRPC, sending a weighted random mix of requests. Enter
 * must come first, because it obtains the token and the user id that later requests carry. After
 * that, Call picks one entry of the table, and all requests pass through Ask, which adds the
 * identity and headers and checks the reply. The recorded saves are packed once and shared by all
 * players, while the channel, counters and random numbers belong to one player.
 */
using System.IO.Compression;
using System.Text;
using Com.Quillfen.Tech;
using Com.Quillfen.Thornvalecrest;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Grpc.Core;
using Grpc.Net.Client;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Bench;

/// <summary>Makes the calls of a far-advanced player, without his game.</summary>
sealed class ServerPlayer : IDisposable
{
    /// <summary>A partial save holds this many categories. The rest of a full one has not changed.</summary>
    const int Changed = 5;

    const string RecordFolder = "tests/Game/Data/Player";

    /// <summary>Two versions of each category's save, so that there is always one that differs from the last.</summary>
    static readonly (string Name, string[] Data)[] Saves =
    [
        .. JObject.Parse(File.ReadAllText(Path.Combine(Path.GetDirectoryName(ContentFolder.Default.Path)!, RecordFolder, "save-0.1.0.json")))
            .Properties().Select(static save => (save.Name, Json: save.Value.ToString(Formatting.None)))
            .Select(static save => (save.Name, (string[])[Pack(save.Json), Pack(save.Json + " ")]))
    ];

    /// <summary>
    /// Static initialisers run in the order of the text, so this has to stay below Saves.
    /// </summary>
    static readonly string Summons = Saves.First(static save => save.Name == "Summon").Data[0];

    readonly GrpcChannel channel;
    readonly UniversalService.UniversalServiceClient platform;
    readonly GuildService.GuildServiceClient guilds;
    readonly GameService.GameServiceClient game;
    /// <summary>
    /// One object serves all requests of this player. Once Enter has set its Uid, every later
    /// request that takes an envelope carries it.
    /// </summary>
    readonly CommonRequestParam envelope;
    readonly (int Weight, Func<Task> Call)[] calls;
    /// <summary>
    /// Seeded with the player's number, so that each player draws the same sequence in every run.
    /// </summary>
    readonly Random random;
    string? token;
    int request, turn;

    public ServerPlayer(Uri server, int number)
    {
        channel = GrpcChannel.ForAddress(server);
        (platform, guilds, game) = (new(channel), new(channel), new(channel));
        random = new Random(number);
        envelope = new CommonRequestParam { PlatformAuthInfos = { new PlatformAuthInfo { AuthPlatform = AuthPlatform.Guest, AuthId = $"player {number}" } } };
        // The lambdas build their message when they are called, so each call reads the current
        // turn and fresh random numbers.
        calls =
        [
            // In percent, as a robot's first days have them.
            (30, () => Save(Changed)),
            (20, () => Save(Saves.Length)),
            (10, () => Ask(new UserPostCheckerRequest(), game.UserPostCheckerAsync)),
            (10, () => Ask(new CheckVersionRequest(), platform.CheckVersionAsync)),
            (6, () => Ask(new GuildUpdateMemberMetadataRequest { MemberMetadata = $$"""{"BestStage":{{turn}}}""" }, guilds.UpdateMemberMetadataAsync)),
            (5, Earn),
            (5, () => Ask(new SummonRequest { Id = 1, SummonData = Summons }, game.SummonAsync)),
            (3, () => Ask(new UserGuideMissionRequest { Step = 1 + random.Next(50) }, game.UserGuideMissionAsync)),
            (3, () => Ask(new ClearStageRequest { Id = 1 + random.Next(500) }, game.ClearStageAsync)),
            (2, () => Ask(new QuestRepeatV2Request { Ids = { 50201 }, Points = { 10 } }, game.QuestRepeatV2Async)),
            (1, () => Ask(new GuildRaidInfoRequest(), game.GuildRaidInfoAsync)),
            (1, () => Ask(new GuildInfoByUidRequest(), guilds.GetGuildInfoByUidAsync)),
            (1, () => Ask(new GuildRaidRankListRequest { Type = 1 }, game.GuildRaidRankAsync)),
            (1, () => Ask(new RankListRequest { Type = "stage", Limit = 99 }, game.RankListAsync)),
            (1, () => Ask(new BossRaidInfoRequest(), game.BossRaidInfoAsync)),
            (1, () => Ask(new BossRaidBattleEndRequest { Difficulty = 1 + random.Next(20), Strength = random.Next(10_000) }, game.BossRaidBattleEndAsync)),
        ];
    }

    /// <summary>
    /// Matches the generated client overloads that take CallOptions, so that a method group can be
    /// passed to Ask without naming its types.
    /// </summary>
    delegate AsyncUnaryCall<TReply> Method<in TRequest, TReply>(TRequest request, CallOptions options);

    /// <summary>Signs in, saves everything once and earns some gems.</summary>
    public async Task Enter()
    {
        var login = await Ask(new LoginRequest(), platform.LoginAsync);
        (token, envelope.Uid) = (login.AuthToken, login.Uid);
        // The turn is still 0 here, so every category is stored in its first version.
        await Save(Saves.Length);
        await Ask(new UserNicknameRequest { NickName = $"Player {envelope.Uid}" }, game.UserNicknameSetAsync);
        await Earn();
    }

    /// <returns>The new guild's id.</returns>
    public async Task<int> FoundGuild() =>
        (await Ask(new GuildCreateRequest { Name = $"Guild {envelope.Uid}", JoinType = GuildJoinType.Auto }, guilds.CreateGuildAsync)).GuildInfo.Guild.GuildId;

    public Task Join(int guild) => Ask(new GuildJoinRequest { GuildId = guild, MemberMetadata = "{}" }, guilds.RequestJoinAsync);

    public Task Call()
    {
        turn++;
        int place = random.Next(calls.Sum(static call => call.Weight));
        // Takes off the weights one after another until the number falls below zero. A draw of 55
        // goes to 25, 5 and -5 and so picks the third entry; a draw of 30 goes to 0 and -20 and
        // picks the second.
        return calls.First(call => (place -= call.Weight) < 0).Call();
    }

    public void Dispose() => channel.Dispose();

    Task Earn() => Ask(new UserGemEarnedRequest { ItemAmount = 100_000 }, game.UserGemEarnedAsync);

    /// <summary>
    /// Sends neighbouring categories from a random start, wrapping at the end: with 12 categories,
    /// a start of 10 and a count of 5 give 10, 11, 0, 1 and 2. The first five take the version of
    /// the current turn, odd or even; in a full save the others keep the first version.
    /// </summary>
    Task Save(int categories)
    {
        int first = random.Next(Saves.Length);
        var parts = Enumerable.Range(0, categories).Select(number =>
        {
            var (name, data) = Saves[(first + number) % Saves.Length];
            return new UserDataInfo { Category = name, Data = data[number < Changed ? turn % 2 : 0] };
        });
        return Ask(new UserDataSaveRequest { UserDataInfos = { parts } }, game.UserDataSaveAsync);
    }

    /// <exception cref="InvalidOperationException">The server refuses the call.</exception>
    async Task<TReply> Ask<TRequest, TReply>(TRequest message, Method<TRequest, TReply> method) where TRequest : IMessage where TReply : IMessage
    {
        // Sets field 1 only where it exists and holds a message, so requests without an envelope
        // go out as they are.
        if (message.Descriptor.FindFieldByNumber(1) is { FieldType: FieldType.Message } field) field.Accessor.SetValue(message, envelope);
        // The request id counts up within one player and starts at 0 for each of them.
        var headers = new Metadata { { "request-id", $"{request++}" }, { "run-id", "bench" } };
        if (token is not null) headers.Add("access-token", token);
        var reply = await method(message, new CallOptions(headers));
        // Relies on field 1 of every reply being the common response data; a reply type built
        // otherwise would fail here.
        var result = (CommonResponseData)reply.Descriptor.FindFieldByNumber(1).Accessor.GetValue(reply);
        // A refusal arrives as an ordinary reply with another status code, so the await alone does
        // not reveal it.
        return result.StatusCode == (int)UniversalResponseCode.Success
            ? reply : throw new InvalidOperationException($"{typeof(TRequest).Name} was refused: {result.StatusCode}.");
    }

    /// <summary>
    /// The space that Saves appends to the second version changes the packed text but not the
    /// meaning of the JSON.
    /// </summary>
    static string Pack(string json)
    {
        using var packed = new MemoryStream();
        // The inner using closes the gzip stream before ToArray, because its last block and
        // trailer are written only then.
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal)) gzip.Write(Encoding.UTF8.GetBytes(json));
        return Convert.ToBase64String(packed.ToArray());
    }
}
