using Google.Protobuf;
using Grpc.Core;

namespace Thornvale.Game.Net;

/// <summary>
/// The line to one server. An heir has a method for each call of his service: it begins with <see cref="CheckState"/>, seals
/// the request, and calls with <see cref="GetCallOptions"/>.
/// </summary>
/// <typeparam name="GAME_SERVICE">The generated client of the heir's own service.</typeparam>
/// <typeparam name="MOCK_SERVER">What may take its place.</typeparam>
public abstract class QuillfenGrpcBase<CHILD, GAME_SERVICE, MOCK_SERVER> : SingletonForGameObject<CHILD>
    where CHILD : QuillfenGrpcBase<CHILD, GAME_SERVICE, MOCK_SERVER>, new()
    where GAME_SERVICE : ClientBase
    where MOCK_SERVER : GAME_SERVICE
{
    const string TokenHeader = "access-token", RequestIdHeader = "request-id";

    GrpcLine? _channel;
    ChannelCredentials _channelCredentials = ChannelCredentials.SecureSsl;
    CancellationTokenSource _cancellationToken = new();
    Store _store;
    string _ip = "";
    int _port;

    /// <summary>Seconds that a call may take.</summary>
    public double Deadline { get; set; } = NetworkManager.NETWORK_DEFAULT_DEADLINE;

    public int BundleVersion { get; private set; }

    protected GAME_SERVICE _gameSerivce { get; private set; } = null!;

    /// <summary>Nothing happens until the line has been shut down.</summary>
    public void Initialize(string ip, int port, ChannelCredentials channelCredentials, int bundleVersion, Store store)
    {
        if (_channel is not null) return;
        if (string.IsNullOrEmpty(ip) || port == 0)
            throw new ArgumentException($"ip 혹은 port가 정상적이지 않습니다. ip : {ip}, port : {port}");

        (_ip, _port, _channelCredentials, BundleVersion, _store) = (ip, port, channelCredentials, bundleVersion, store);
        var interceptor = new GrpcInterceptor();
        interceptor.onConnectFail += OnConnectFail;
        _channel = new GrpcLine(ip, port, channelCredentials, interceptor);
        MakeClients(_channel);
        GrpcMetadata.Load(bundleVersion, store);
    }

    /// <summary>Forgets the account too. The next call opens a new line, and reads the account from the device.</summary>
    public void Shutdown()
    {
        _channel?.HangUp();
        _channel = null;
        GrpcMetadata.Forget();
    }

    /// <summary>Ends the calls under way; the line stays.</summary>
    public void Cancel() => _cancellationToken.Cancel();

    protected override void QuillfenOnDestroy() => _channel?.HangUp();

    /// <summary>The server has refused a call.</summary>
    protected abstract void HandleServerException(CommonResponseData response);

    /// <summary>A call has ended without an answer.</summary>
    protected abstract void HandleGrpcException(int statusCode, string message);

    protected virtual void MakeClients(CallInvoker line) => _gameSerivce = (GAME_SERVICE)Activator.CreateInstance(typeof(GAME_SERVICE), line)!;

    /// <summary>Makes sure that there is a line, and a login that holds. False when the server refuses the login.</summary>
    protected async GameTask<bool> CheckState(bool isCheckJwt)
    {
        Initialize(_ip, _port, _channelCredentials, BundleVersion, _store);
        return !isCheckJwt || await GrpcManager.Instance.CheckLogin();
    }

    /// <summary>With the envelope as it is now: the library may write the message later, on another thread.</summary>
    protected static TRequest Seal<TRequest>(TRequest request) where TRequest : IMessage
    {
        request.Descriptor.FindFieldByNumber(1).Accessor.SetValue(request, GrpcMetadata.CommonRequestParam!.Clone());
        return request;
    }

    /// <param name="requestId">The same for every attempt at one thing, so that the server does it once.</param>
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

    /// <summary>Whether the server did what it was asked. If not, that has been dealt with.</summary>
    protected bool CheckException(CommonResponseData response)
    {
        if (response.StatusCode == (int)UniversalResponseCode.Success) return true;
        HandleServerException(response);
        return false;
    }

    void OnConnectFail(RpcException rpcException, string methodName)
    {
        Log.Info($"{methodName} got no answer: {rpcException.StatusCode}");
        // A line on which a call ran out of time may be dead without anybody having said so, and one that found nobody
        // refuses further calls for ever longer times, also when the server is back.
        if (rpcException.StatusCode is StatusCode.DeadlineExceeded or StatusCode.Unavailable) _channel?.HangUp();
        if (rpcException.StatusCode != StatusCode.OK) HandleGrpcException((int)rpcException.StatusCode, rpcException.Message);
    }
}
