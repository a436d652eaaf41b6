using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Net.Chat;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Systems.Guilds;

/// <summary>Keeps the player in the guild's chat room and holds the room's messages.</summary>
public static class GuildChatSystem
{
    static readonly SortedSet<ChatTeamMessage> _recvMessages = new(Comparer<ChatMessage>.Default);
    static readonly Restartable powerSaves = new();
    static IQuillfenChat? _chat;
    static bool isForceChatExit;

    /// <summary>The time of the oldest line, from which older pages go on; null if there are none.</summary>
    static long? _requestLastMessageTime;

    /// <summary>The newest time that was known before a reconnection, while the pages missed since are fetched; null otherwise.</summary>
    static long? gapStart;

    static GuildChatSystem() => StaticState.ResetBy(static () =>
    {
        Close();
        MessagesChanged = new();
    });

    /// <summary>With true when older messages were added above.</summary>
    public static Callbacks<bool> MessagesChanged { get; private set; } = new();

    /// <summary>The oldest first.</summary>
    public static IReadOnlyCollection<ChatTeamMessage> RecvMessages => _recvMessages;

    /// <summary>Stays true while the client reconnects.</summary>
    public static bool IsEnterTeam { get; private set; }

    public static bool IsEnterTeamIng { get; private set; }

    public static bool IsConnected => _chat is { IsConnected: true };

    public static string ChatUrl => ChatSettings.Current.Url is { Length: > 0 } url ? url : $"{ServerAddress.Chat}";

    public static int GameId => ChatSettings.Current.GameId;

    public static string TeamId { get; private set; } = "";

    public static long UserId { get; private set; }

    /// <summary>There is nothing to prepare: the chat connects when the lobby finds that the player has a guild.</summary>
    public static void Init() { }

    /// <summary>Drops the connection and forgets the room.</summary>
    internal static void Close()
    {
        Command_Disconnect();
        ForgetRoom();
        isForceChatExit = false;
    }

    public static void EnterTeam()
    {
        if (IsEnterTeamIng || isForceChatExit || GuildSystem.MyGuild is not { } guild) return;
        (UserId, TeamId) = (GrpcManager.GetUserUid(), $"{guild.GuildId}");
        if (IsConnected) OnConnect();
        else Command_ConnectChat();
    }

    public static void Command_ConnectChat()
    {
        Command_Disconnect();
        _chat = QuillfenChat.Create(new QuillfenChatOption { Url = ChatUrl, GameId = GameId, UserId = UserId, AccessToken = GrpcJwt.Instance.GetToken });
        if (_chat is null)
        {
            Log.Warn("The server offers no chat.");
            return;
        }
        QuillfenChat.SetBadWordLanguage(SystemLanguage.Korean);
        _chat.IsAutoReconnection = true;
        _chat.OnConnect += OnConnect;
        _chat.OnDisconnect += OnDisconnect;
        _chat.OnAllMessage += OnAllMessage;
        _chat.OnEnterTeam += OnEnterTeam;
        _chat.OnExitedTeam += OnExitedTeam;
        _chat.OnTeamHistory += OnTeamHistory;
        _chat.OnMessage<ChatTeamMessage>(OnTeamMessage);
        _chat.OnMessage<ChatTeamCustomActionMessage>(OnTeamCustomActionMessage);
        _chat.Connect();
        IsEnterTeamIng = true;
    }

    /// <summary>The membership has ended. The client is closed too, so that it can never enter the old room again.</summary>
    public static void Command_ExitTeam()
    {
        Close();
        LobbyUI.SetActiveGuildChatUI(false);
    }

    public static void Command_Disconnect()
    {
        _chat?.Disconnect();
        _chat = null;
    }

    public static void Command_RequestHistory()
    {
        if (_requestLastMessageTime is { } time) _chat?.RequestTeamHistory(time);
    }

    public static void SendTeamMessage(string nickname, string text)
    {
        _chat?.SendTeamMessage(nickname, text);
        LogManager.USER_CHAT(text, "guild");
    }

    public static void SendTeamMessage(string nickname, string text, IChatMessageParam param) => _chat?.SendTeamMessage(nickname, text, param);

    /// <param name="isConnect">False when power saving starts, true when it ends.</param>
    public static async GameTask Command_PowerSave(bool isConnect)
    {
        var run = powerSaves.Begin();
        if (isConnect) await GuildSystem.TryReload();
        await GuildSystem.UpdateMemberMetadataAsync(true);
        if (run.IsOver) return;

        isForceChatExit = !isConnect && GuildSystem.HasGuild;
        if (isConnect) LobbyUI.UpdateGuildChatUI();
        else _chat?.ExitTeam();
    }

    static void OnConnect()
    {
        IsEnterTeamIng = !isForceChatExit;
        if (IsEnterTeamIng) _chat?.EnterTeam(TeamId);
    }

    static void OnDisconnect() => IsEnterTeamIng = false;

    static void OnEnterTeam(ChatEnteredTeam team)
    {
        if (isForceChatExit)
        {
            _chat?.ExitTeam();
            return;
        }
        gapStart ??= _recvMessages.Max?.creationTime;
        (IsEnterTeam, IsEnterTeamIng) = (true, false);
        LobbyUI.UpdateGuildChatUI();
        AddPage(team, isHistory: false);
    }

    static void OnTeamHistory(ChatTeamHistory history) => AddPage(history, isHistory: true);

    static void AddPage(ChatTeamHistory page, bool isHistory)
    {
        long? next = page.isLastPage ? null : page.lastMessageTime;
        // A reconnection brings new pages, some of them twice. They must not take the reader back to lines that are there already.
        if (_recvMessages.Count == 0 || next is null || next < _requestLastMessageTime) _requestLastMessageTime = next;
        _recvMessages.UnionWith(page.messages);
        MessagesChanged.Raise(isHistory);

        if (next > gapStart) _chat?.RequestTeamHistory(next.Value);
        // A page of older lines, for which the reader asked meanwhile, doesn't reach the gap.
        else if (page.messages.LastOrDefault()?.creationTime >= gapStart) gapStart = null;
    }

    static void OnExitedTeam(ChatExitedTeam team)
    {
        ForgetRoom();
        LobbyUI.SetActiveGuildChatUI(false);
        // After a kick the guild is reloaded first; entering again now would be refused.
        if (!isForceChatExit && !team.isKickout) LobbyUI.UpdateGuildChatUI();
    }

    static void ForgetRoom()
    {
        IsEnterTeam = IsEnterTeamIng = false;
        _requestLastMessageTime = gapStart = null;
        _recvMessages.Clear();
    }

    static void OnTeamMessage(ChatTeamMessage message)
    {
        if (_recvMessages.Add(message)) MessagesChanged.Raise(false);
    }

    static void OnTeamCustomActionMessage(ChatTeamCustomActionMessage message)
    {
        if (message.customType != ChatTeamChangeMasterMessage.Type || message.param!.ToObject<ChatTeamChangeMasterMessage>()!.targetUserId != UserId) return;
        PopupManager.Show<PopupCommon>()?.SetData(false, "PopupGuild_Title".Localize(), "PopupGuild_Popup_Leader_Change".Localize(),
            eCommonPopupKenType.NORMAL, (true, "Common_Confirm".Localize(), PopupCommon.Close), (false, "", null), PopupCommon.Close);
    }

    static void OnAllMessage(ChatMessage message)
    {
        switch (message)
        {
            case ChatTeamActionMessage: Log.Info(nameof(ChatTeamActionMessage)); break;
            case ChatTeamJoinRequestMessage when GuildSystem.IsMaster: _ = GuildSystem.GuildApplicationListAsync(); break;
            case ChatTeamKickMessage kick when kick.targetUserId == UserId: _ = GuildSystem.GetGuildInfoByUidAsync(); break;
        }
    }

    public sealed class ChatTeamChangeMasterMessage : IChatMessageParam
    {
        public const string Type = "1";

        public long targetUserId;

        public string customType => Type;
    }
}
