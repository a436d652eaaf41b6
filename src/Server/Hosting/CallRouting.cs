using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Thornvale.Server.Hosting;

static class CallRouting
{
    /// <summary>
    /// Finds the method of a call by its path. PERF: the framework's matcher compiles a search tree of all methods while the first calls of a
    /// starting game wait. It is left with the paths that belong to no method.
    /// </summary>
    public static void UseCallRouting(this WebApplication web)
    {
        var methods = new Lazy<Dictionary<string, RouteEndpoint>>(() => ((IEndpointRouteBuilder)web).DataSources
            .SelectMany(static source => source.Endpoints).OfType<RouteEndpoint>()
            .Where(static endpoint => endpoint.RoutePattern is { Parameters: [], RawText: not null })
            .ToDictionary(static endpoint => endpoint.RoutePattern.RawText!));
        web.Use((context, next) =>
        {
            var call = context.Request;
            if (HttpMethods.IsPost(call.Method) && methods.Value.TryGetValue(call.Path.Value!, out var method)) context.SetEndpoint(method);
            return next(context);
        });
        web.UseRouting();
    }
}
