namespace Thornvale.Server.Hosting;

static class Endpoint
{
    /// <summary>Wraps a reply in a task. Service methods are synchronous; only the interceptor awaits.</summary>
    public static Task<TReply> Answer<TReply>(TReply reply) => Task.FromResult(reply);
}
