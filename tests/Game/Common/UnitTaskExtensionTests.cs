/*
 * Checks the cancellation tokens that UnitTaskExtension keeps per owner and name: which ones are
 * equal, what refreshing or cancelling one does to the others, and when all of them end.
 */
namespace Thornvale.Game.Tests.Common;

public sealed class UnitTaskExtensionTests : GameTest
{
    sealed class Owner : Component;

    [Fact]
    public void Names_and_owners_have_tokens_of_their_own()
    {
        Owner a = New().Add<Owner>(), b = New().Add<Owner>();
        Assert.Equal(a.GetTaskToken(), a.GetTaskToken(""));
        // Tokens are equal when they share a source, so unequal ones can be cancelled apart.
        Assert.NotEqual(a.GetTaskToken(), a.GetTaskToken("Walk"));
        Assert.NotEqual(a.GetTaskToken(), b.GetTaskToken());
        // A null owner gets a token that cannot be cancelled instead of an exception.
        Assert.False(UnitTaskExtension.GetTaskToken(null).CanBeCanceled);
    }

    [Fact]
    public void Refreshing_ends_the_run_before_and_cancelling_ends_all()
    {
        var owner = New().Add<Owner>();
        owner.RefreshTaskToken("Walk"); // never asked for: nothing to renew
        var first = owner.GetTaskToken("Walk");
        owner.RefreshTaskToken("Walk");
        CancellationToken second = owner.GetTaskToken("Walk"), other = owner.GetTaskToken("Talk");
        Assert.True(first.IsCancellationRequested);
        Assert.False(second.IsCancellationRequested);

        owner.CancelTask("Talk");
        Assert.True(other.IsCancellationRequested);
        Assert.False(second.IsCancellationRequested);

        owner.CancelAllTokensFor();
        Assert.True(second.IsCancellationRequested);
        // Cancelling is not final for the owner: the next request gets a fresh token.
        Assert.False(owner.GetTaskToken("Walk").IsCancellationRequested);
    }

    [Fact]
    public void End_of_the_services_ends_every_task()
    {
        var token = New().Add<Owner>().GetTaskToken();
        Services.DestroyNow();
        Assert.True(token.IsCancellationRequested);
    }
}
