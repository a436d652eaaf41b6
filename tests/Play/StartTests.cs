namespace Thornvale.Play.Tests;

public sealed class StartTests : PlayTest
{
    [Fact]
    public void A_guest_takes_a_name_plays_and_comes_back()
    {
        int uid = 0;
        Run(game =>
        {
            game.Enter("Foxglove");
            uid = GrpcManager.GetUserUid();
            PDManager.Data.AlwaysSave.TotalMonsterKillCount = 77;
            game.Close();
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal(uid, GrpcManager.GetUserUid());
            Assert.Equal(("Foxglove", 77), (PDManager.Data.Profile.Nickname, PDManager.Data.AlwaysSave.TotalMonsterKillCount));
            Assert.False(PDManager.IsNewUser);
            game.Until(() => PDManager.Data.AlwaysSave.TotalMonsterKillCount > 77, "the first victory");
        });
    }
}
