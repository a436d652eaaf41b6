using Grpc.Core;

namespace Thornvale.Game.Net.Protocol;

/// <summary>Stands in for the game service's client where a client base asks for a replaceable one.</summary>
public class MockServer(CallInvoker invoker) : GameService.GameServiceClient(invoker);
