/*
 * Drives a chat session from login to renewal. Connect signs the login and opens the socket, but
 * the session counts as connected only when the server's "connected" event has brought a key and
 * an id. From then on Emit wraps and sends payloads, Receive unwraps and dispatches them, and
 * timers renew the session and reset the spam count. Lost connections, expiry and a busy server
 * all lead to ReOpen, which disconnects and calls Connect after a delay. The state has no locks
 * and relies on the socket raising its events on the main loop.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net.Chat;

/// <summary>The connection of the chat client: authorization, reconnection, and the common paths for sending and receiving.</summary>
public sealed partial class QuillfenChatImpl : IQuillfenChat
{
    const float ReconnectionDelay = 3, RenewalDelay = .1f;

    /// <summary>Connections and team tokens are renewed this many seconds before they expire.</summary>
    const int RenewalMargin = 60;

    /// <summary>
    /// Statuses answered by connecting again; others go to OnError.
    /// </summary>
    const int ServerBusy = 503, ServerStopping = 143;

    readonly IChatSocket _socketManager;
    readonly AuthPayload _authPayload;
    readonly Func<string>? accessToken;
    bool _useObfuscation = true;
    /// <summary>
    /// Key material from the server's latest "connected" event. Until the first one it is null, and
    /// a wrapped event that arrives is dropped because unwrapping throws.
    /// </summary>
    byte[]? _k;
    int _emitSendMessageCountForSecond;
    Routine? lifetimeTimer, antiSpamTimer, reopenTimer;

    public QuillfenChatImpl(QuillfenChatOption option, IChatSocket socket)
    {
        (_authPayload, accessToken, _socketManager) = (AuthPayload.Create(option), option.AccessToken, socket);
        socket.Received += Receive;
        socket.Failed += OnBTSocketError;
        socket.Ended += OnSocketEnded;
        OnMessage<ChatTeamKickMessage>(OnKick);
    }

    public event ChatConnectHandler? OnOpen;

    public event ChatDisconnectHandler? OnClose;

    public event ChatConnectHandler? OnConnect { add => OnOpen += value; remove => OnOpen -= value; }

    public event ChatDisconnectHandler? OnDisconnect { add => OnClose += value; remove => OnClose -= value; }

    public event ChatErrorHandler? OnError;

    public event ChatSocketErrorHandler? OnSocketError;

    /// <summary>Empty until the server has sent "connected".</summary>
    public string ConnectionId { get; private set; } = "";

    /// <summary>
    /// Applies to lost connections and failed attempts only. Renewal before expiry and reopening
    /// for a busy server happen either way.
    /// </summary>
    public bool IsAutoReconnection { get; set; } = true;

    public bool IsConnected => ConnectionId.Length > 0;

    public void Connect()
    {
        // Also cancels a pending reopen, so a manual call does not lead to a second connection
        // later.
        Disconnect();
        // The login is signed with the shared client key, as the session key is not known yet. The
        // seed travels in its own header, so that the server can derive the same signing key.
        var key = ObfuscationInfo.Create(Encoding.UTF8.GetBytes(ChatSettings.Current.ClientKey));
        string token = JWTHelper.Encode(JsonConvert.SerializeObject(_authPayload), Obfuscation.ObfuscationBytes(key.K, key.S));
        Dictionary<string, string> headers = new() { ["authorization"] = $"{ChatSettings.Current.Scheme} {token}", ["seed"] = Encoding.ASCII.GetString(key.S) };
        // Asked for on each attempt, so a reconnection carries the login's token of that moment.
        if (accessToken?.Invoke() is { Length: > 0 } login) headers["access-token"] = login;
        _socketManager.Open(headers);
    }

    public void Disconnect()
    {
        // Otherwise a reopen that is already scheduled would connect again after the caller has
        // disconnected.
        reopenTimer?.Stop();
        _socketManager.Close();
        OnSocketDisconnect();
    }

    public void ReOpen(float delay)
    {
        Disconnect();
        reopenTimer = ChatTimers.After(delay, Connect);
    }

    void OnSocketEnded()
    {
        // A failed attempt ends here too, so attempts repeat, each three seconds after the last
        // one ended.
        if (IsAutoReconnection) ReOpen(ReconnectionDelay);
        else OnSocketDisconnect();
    }

    void OnSocketDisconnect()
    {
        // Raises OnClose once for each established session; attempts that never got that far stay
        // silent.
        if (!IsConnected) return;
        lifetimeTimer?.Stop();
        antiSpamTimer?.Stop();
        teamTokenTimer?.Stop();
        // Cleared before the event, so that handlers see IsConnected as false.
        ConnectionId = "";
        OnClose?.Invoke();
    }

    void OnBTSocketError(string message) => OnSocketError?.Invoke(new ChatSocketError(message));

    /// <summary>
    /// Works in two stages: unwrapping and binding happen inside the try, the handler runs after
    /// it. An exception from a handler is thus not mistaken for an unreadable event.
    /// </summary>
    void Receive(string name, string json)
    {
        Action? handler;
        try
        {
            var payload = Obfuscation.Parse(json);
            if (_useObfuscation && SocketEventType.IsObfuscation(name)) payload = Obfuscation.DeobfuscationJObject(payload, _k);
            handler = HandlerOf(name, payload);
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException or OverflowException)
        {
            Log.Info($"An unreadable chat event was dropped: {error.GetType().Name}");
            return;
        }
        if (handler is not null) Guard.Run(name, handler);
    }

    /// <summary>
    /// Returns an action whose record is already converted, or null for an unknown name, which is
    /// then ignored.
    /// </summary>
    Action? HandlerOf(string name, JObject payload)
    {
        return name switch
        {
            SocketEventType.connected => Bind<ChatConnected>(OnConnected),
            SocketEventType.error_message => Bind<ChatError>(OnErrorMessage),
            SocketEventType.recv_message => Bind<ChatMessage>(OnRecvMessage),
            SocketEventType.entered_globalchannel => Bind<ChatEnteredGlobalChannel>(OnEnteredGlobalChannel),
            SocketEventType.entered_teamchat => Bind<ChatEnteredTeam>(OnEnteredTeam),
            SocketEventType.rentered_teamchat => Bind<ChatEnteredTeam>(RememberTeam),
            SocketEventType.res_teamchat_messages => Bind<ChatTeamHistory>(history => OnTeamHistory?.Invoke(history)),
            SocketEventType.exited_teamchat => Bind<ChatTeamInfo>(team => ForgetTeam(new ChatExitedTeam(team.teamId, false, ""))),
            _ => null,
        };

        Action Bind<T>(Action<T> handler)
        {
            // Converted now and not inside the action, so that errors in the data reach the catch
            // in Receive. ToObject reads through a JTokenReader, which ChatMessageConverter
            // insists on.
            var record = payload.ToObject<T>()!;
            return () => handler(record);
        }
    }

    void OnConnected(ChatConnected connection)
    {
        // Without a key nothing could be wrapped, so the client stays disconnected.
        if (connection.k is null) return;
        (_useObfuscation, _k, ConnectionId) = (connection.enc, Encoding.UTF8.GetBytes(connection.k), connection.connectionId ?? "");
        // A repeated "connected" on the same socket would otherwise leave two sets of timers
        // running.
        lifetimeTimer?.Stop();
        antiSpamTimer?.Stop();
        // An expirationTime of 3600 reopens after 3540 seconds, plus the short delay.
        lifetimeTimer = ChatTimers.After(connection.expirationTime - RenewalMargin, () => ReOpen(RenewalDelay));
        antiSpamTimer = ChatTimers.StartCoroutine(AntiSpam());
        // Must follow the assignment of key and id above, since Emit refuses to send without them.
        // On a first connection both ids are empty and nothing is sent.
        EnterTeam(ConnectedTeamId);
        EnterGlobalChannel(ConnectedGlobalChannelId);
        OnOpen?.Invoke();
    }

    /// <summary>
    /// Counts in fixed windows of one real second, not over a sliding one: messages late in one
    /// window do not count in the next.
    /// </summary>
    IEnumerator<Pause> AntiSpam()
    {
        while (true)
        {
            _emitSendMessageCountForSecond = 0;
            yield return Pause.RealSeconds(1);
        }
    }

    void OnErrorMessage(ChatError error)
    {
        if (error.status is not (ServerBusy or ServerStopping))
        {
            OnError?.Invoke(error);
            return;
        }
        // A missing or differently shaped body gives the default bounds, 3 and 10. With only a
        // minInterval of 5 they are 5 and 10.
        var body = error.body as JObject;
        ReOpen(Dice.Looks.Next((float?)body?["minInterval"] ?? ChatConst.ReOpenDelayMin, (float?)body?["maxInterval"] ?? ChatConst.ReOpenDelayMax));
    }

    EnumSendResult Emit(string eventName, object payload)
    {
        if (!IsConnected) return EnumSendResult.ERROR_NOT_CONNECTED;
        // Only chat lines are counted. Entering rooms and renewing tokens must work even when the
        // user has used up the limit, and refused lines do not raise the count.
        if (eventName == SocketEventType.send_message)
        {
            // Tested before it is raised, so one more than the constant passes each second.
            if (_emitSendMessageCountForSecond > ChatConst.MaxEmitCountForSecond) return EnumSendResult.ERROR_SPAM;
            _emitSendMessageCountForSecond++;
        }
        // Each payload gets a new random seed, and so its own signing key. _k is set here, because
        // IsConnected becomes true only together with it.
        var json = Obfuscation.ObfuscationFromObject(payload, _useObfuscation ? ObfuscationInfo.Create(_k!) : null);
        _socketManager.Emit(eventName, json.ToString(Formatting.None));
        return EnumSendResult.SUCCESS;
    }

    /// <summary>Real-time timers on a hidden object that outlives the scenes.</summary>
    abstract class ChatTimers : RoutineRunner<ChatTimers>
    {
        public static Routine After(double seconds, Action action) => StartCoroutine(Run(seconds, action));

        static IEnumerator<Pause> Run(double seconds, Action action)
        {
            // Lifetimes shorter than the renewal margin give negative delays: 30 - 60 = -30
            // becomes 0.
            yield return Pause.RealSeconds(Math.Max(0, seconds));
            action();
        }
    }
}
