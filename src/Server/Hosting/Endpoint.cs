namespace Thornvale.Server.Hosting;

static class Endpoint
{
    /// <summary>Rules answer at once: only the gate in front of them waits.</summary>
    public static Task<TReply> Answer<TReply>(TReply reply) => Task.FromResult(reply);
}
