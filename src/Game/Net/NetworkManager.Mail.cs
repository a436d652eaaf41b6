namespace Thornvale.Game.Net;

/// <content>The mailbox.</content>
public sealed partial class NetworkManager
{
    /// <summary>The number of unclaimed mails in the server's last reply.</summary>
    public static int PostCount { get; private set; }

    /// <summary>Lists all mails, including claimed ones.</summary>
    public static async GameTask<(bool, List<UserPostList>?)> RequestPostList()
    {
        if (await Request<UserPostListResponse>(static (grpc, done) => grpc.LoadUserPostList(done)) is not { } reply) return (false, null);
        PostCount = reply.UserPostLists.Count(static post => post.IsRead == 0);
        return (true, [.. reply.UserPostLists]);
    }

    /// <summary>Returns the number of unclaimed mails, or 0 after a refusal.</summary>
    public static async GameTask<int> RequestPostChecker(bool isBlock)
    {
        if (await Request<UserPostCheckerResponse>(static (grpc, done) => grpc.CheckerUserPost(done), isBlock) is not { PostCount: { } letters }) return 0;
        return PostCount = letters.PostCount;
    }

    public static GameTask<bool> RequestPostRead(int id) => Do<UserPostReadResponse>((grpc, done) => grpc.ReadUserPost(done, GrpcManager.GetUserUid(), id));

    public static GameTask<bool> RequestPostReadAll(int[] ids) => Do<UserPostReadRepeatResponse>((grpc, done) => grpc.ReadUserPostAll(done, ids));
}
