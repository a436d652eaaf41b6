using Google.Protobuf;
using Grpc.Core;

namespace Thornvale.Game.Tests.Net;

/// <summary>A fake transport for all services. It records calls and answers at once with success unless configured otherwise.</summary>
public sealed class TestServer : StubServer
{
    readonly Dictionary<Type, Action<IMessage>> contents = [];

    /// <summary>In order of arrival.</summary>
    public List<TestCall> Calls { get; } = [];

    /// <summary>The outcomes of the next calls, in order.</summary>
    public Queue<Outcome> Outcomes { get; } = [];

    /// <summary>Calls wait until this completes.</summary>
    public Task Pace { get; set; } = Task.CompletedTask;

    /// <summary>Sets the content of all replies of one type.</summary>
    public void Answer<T>(Action<T> fill) where T : IMessage => contents[typeof(T)] = reply => fill((T)reply);

    protected override async Task<TResponse> Answer<TResponse>(string method, IMessage request, CallOptions options)
    {
        Calls.Add(new TestCall(method, request, options));
        await Pace;
        var outcome = Outcomes.TryDequeue(out var planned) ? planned : Outcome.Status(Success);
        if (outcome.Failure is { } failure) throw new RpcException(new Status(failure, "The line broke."));
        if (!outcome.HasHeader) return Activator.CreateInstance<TResponse>();

        var reply = Reply<TResponse>(outcome.Code);
        if (outcome.Code == Success && contents.TryGetValue(typeof(TResponse), out var fill)) fill((IMessage)reply);
        return reply;
    }
}

public sealed record TestCall(string Method, IMessage Request, CallOptions Options)
{
    public string? Header(string name) => Options.Headers?.GetValue(name);
}

/// <summary>The outcome of a call: a reply with a status, or no reply.</summary>
public readonly record struct Outcome(int Code, StatusCode? Failure, bool HasHeader)
{
    public static readonly Outcome NoHeader = new(0, null, false);

    public static Outcome Status(int code) => new(code, null, true);

    public static Outcome Fails(StatusCode failure) => new(0, failure, false);
}
