using System.Reflection;
using Google.Protobuf;
using Grpc.AspNetCore.Server.Model;
using Grpc.Core;
using Microsoft.Extensions.DependencyInjection;

namespace Thornvale.Server.Hosting;

/// <summary>
/// Offers the methods of an endpoint as calls. PERF: each takes and returns plain messages. The library's own way creates over thirty types for each
/// method when the server starts, and more at its first call.
/// </summary>
sealed class EndpointMethods<TEndpoint>(IServiceProvider services) : IServiceMethodProvider<TEndpoint> where TEndpoint : class
{
    public void OnServiceMethodDiscovery(ServiceMethodProviderContext<TEndpoint> context)
    {
        var contract = typeof(TEndpoint).BaseType!;
        // The namespace is the schema's package with capitals.
        string service = $"{contract.Namespace!.ToLowerInvariant()}.{contract.DeclaringType!.Name}";
        foreach (var method in contract.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            var kind = CallKind.Of(typeof(TEndpoint).GetMethod(method.Name)!);
            var call = new Method<IMessage, IMessage>(MethodType.Unary, service, method.Name, Marshal(method.GetParameters()[0].ParameterType), Marshal(kind.Reply));
            // The first call creates the interceptor. It needs the database, which is still opening.
            context.AddUnaryMethod(call, [], (endpoint, request, caller) =>
                services.GetRequiredService<CallInterceptor>().Answer(request, caller, kind, () => Run(method, endpoint, request, caller)));
        }
    }

    static async Task<IMessage> Run(MethodInfo method, TEndpoint endpoint, IMessage request, ServerCallContext context)
    {
        var answer = (Task)method.Invoke(endpoint, BindingFlags.DoNotWrapExceptions, null, [request, context], null)!;
        await answer;
        return (IMessage)answer.GetType().GetProperty("Result")!.GetValue(answer)!;
    }

    static Marshaller<IMessage> Marshal(Type type) => new(Write, context =>
    {
        var message = CallInterceptor.New(type);
        message.MergeFrom(context.PayloadAsReadOnlySequence());
        return message;
    });

    static void Write(IMessage message, SerializationContext context)
    {
        context.SetPayloadLength(message.CalculateSize());
        message.WriteTo(context.GetBufferWriter());
        context.Complete();
    }
}
