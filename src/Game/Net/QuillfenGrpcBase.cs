using Google.Protobuf;
using Grpc.Core;
using JetBrains.Annotations;

namespace Thornvale.Game.Net;

/// <summary>
/// The connection to one server. A subclass has a method per call, which starts with <see cref="CheckState"/>, seals the request and
/// passes <see cref="GetCallOptions"/>.
/// </summary>
/// <typeparam name="GAME_SERVICE">The generated client of the service.</typeparam>
/// <typeparam name="MOCK_SERVER">The client's replacement.</typeparam>
public abstract class QuillfenGrpcBase<CHILD, GAME_SERVICE, MOCK_SERVER> : SingletonForGameObject<CHILD>
    where CHILD : QuillfenGrpcBase<CHILD, GAME_SERVICE, MOCK_SERVER>, new()
    where GAME_SERVICE : ClientBase
    where MOCK_SERVER : GAME_SERVICE
{
    const string TokenHeader = "access-token", RequestIdHeader = "request-id";

    readonly Dictionary<Type, IMessage> requests = [];

    ReconnectingChannel? _channel;
    ChannelCredentials _channelCredentials = ChannelCredentials.SecureSsl;
    CancellationTokenSource _cancellationToken = new();
    Store _store;
    string _ip = "";
    int _port;

    /// <summary>Seconds that a call may take.</summary>
    public double Deadline { get; set; } = NetworkManager.NETWORK_DEFAULT_DEADLINE;

    public int BundleVersion { get; private set; }

    /// <summary>For subclasses that log their messages. The base logs none, because they carry tokens and account ids.</summary>
    [PublicAPI]
    public bool EnabledLog { get; set; } = true;

    protected GAME_SERVICE _gameSerivce { get; private set; } = null!;

    /// <summary>Does nothing if the channel is already open.</summary>
    public void Initialize(string ip, int port, ChannelCredentials channelCredentials, int bundleVersion, Store store)
    {
        if (_channel is not null) return;
        if (string.IsNullOrEmpty(ip) || port == 0)
            throw new ArgumentException($"ip 혹은 port가 정상적이지 않습니다. ip : {ip}, port : {port}"); // "The ip or the port is not valid."

        (_ip, _port, _channelCredentials, BundleVersion, _store) = (ip, port, channelCredentials, bundleVersion, store);
        var interceptor = new GrpcInterceptor();
        interceptor.onConnectFail += OnConnectFail;
        interceptor.onSendRequest += OnPrintMessageLog;
        interceptor.onReceiveResponse += OnPrintMessageLog;
        _channel = new ReconnectingChannel(ip, port, channelCredentials, interceptor);
        MakeClients(_channel);
        GrpcMetadata.Load(bundleVersion, store);
    }

    /// <summary>Closes the channel and forgets the account. The next call opens a new channel and reloads the account from the device.</summary>
    public void Shutdown()
    {
        _channel?.Close();
        _channel = null;
        GrpcMetadata.Forget();
    }

    /// <summary>Cancels the running calls but keeps the channel.</summary>
    public void Cancel() => _cancellationToken.Cancel();

    protected override void QuillfenOnDestroy() => _channel?.Close();

    /// <summary>The server has refused a call.</summary>
    protected abstract void HandleServerException(CommonResponseData response);

    /// <summary>A call has failed in transport.</summary>
    protected abstract void HandleGrpcException(int statusCode, string message);

    protected virtual void MakeClients(CallInvoker line) => _gameSerivce = (GAME_SERVICE)Activator.CreateInstance(typeof(GAME_SERVICE), line)!;

    /// <summary>Ensures an open channel and a valid login. Returns false if the server refuses the login.</summary>
    protected async GameTask<bool> CheckState(bool isCheckJwt)
    {
        Initialize(_ip, _port, _channelCredentials, BundleVersion, _store);
        return !isCheckJwt || await GrpcManager.Instance.CheckLogin();
    }

    protected static CommonRequestParam GetCommonRequestParam() => GrpcMetadata.CommonRequestParam!;

    /// <summary>One reusable message for each type. It keeps the fields of its last use, and must not be reused while a call with it is under way.</summary>
    [PublicAPI]
    protected T GetRequest<T>() where T : IMessage, new()
    {
        if (!requests.TryGetValue(typeof(T), out var request)) requests[typeof(T)] = request = new T();
        return (T)request;
    }

    /// <summary>A hook for subclasses; the base prints nothing.</summary>
    protected virtual void OnPrintMessageLog(string methodName, IMessage message, bool isRequest) { }

    /// <summary>Copies the current envelope into the request, because the library may serialise it later on another thread.</summary>
    protected static TRequest Seal<TRequest>(TRequest request) where TRequest : IMessage
    {
        request.SetField(GetCommonRequestParam().Clone());
        return request;
    }

    /// <param name="requestId">Equal for all attempts of one request, so that the server executes it once.</param>
    protected CallOptions GetCallOptions(string? requestId = null)
    {
        if (_cancellationToken.IsCancellationRequested) _cancellationToken = new CancellationTokenSource();
        var headers = new Metadata();
        if (GrpcJwt.Instance.IsExistToken()) headers.Add(TokenHeader, GrpcJwt.Instance.GetToken());
        if (requestId is not null) headers.Add(RequestIdHeader, requestId);
        // The library compares it with the machine's clock, not with the game's.
        var deadline = TimeProvider.System.GetUtcNow().AddSeconds(Deadline);
        return new CallOptions(headers, deadline.UtcDateTime, _cancellationToken.Token);
    }

    /// <summary>Returns whether the call succeeded. A failure has already been handled.</summary>
    protected bool CheckException(CommonResponseData response)
    {
        if (response.StatusCode == (int)UniversalResponseCode.Success) return true;
        HandleServerException(response);
        return false;
    }

    void OnConnectFail(RpcException rpcException, string methodName)
    {
        Log.Info($"{methodName} got no answer: {rpcException.StatusCode}");
        // Reconnect: after a time-out the channel may be dead, and after a failed connection it backs off for ever longer, even when the
        // server is back.
        if (rpcException.StatusCode is StatusCode.DeadlineExceeded or StatusCode.Unavailable) _channel?.Close();
        if (rpcException.StatusCode != StatusCode.OK) HandleGrpcException((int)rpcException.StatusCode, rpcException.Message);
    }
}
