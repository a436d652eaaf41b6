/*
 * Checks how orbs, albums, temples and meditation grow and where their growth stops. Each test
 * starts from TestPlayer.New and works on the player's records directly. The steps inside a test
 * build on one another, so their order matters. Expected figures come from the small game data,
 * and a changed row there moves the numbers here. The temple test also saves and loads, after
 * which it fetches the temple again from the new player.
 */
using Thornvale.Game.Systems.Dispatch;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;
using static Thornvale.Game.Tests.Data.Player.SmallProgressData;

namespace Thornvale.Game.Tests.Data.Player.Records;

/// <summary>Fox orbs, albums, dispatches and meditation.</summary>
public class SkyIslandTests : GameTest
{
    [Fact]
    public void A_tier_of_orbs_opens_the_next()
    {
        var player = TestPlayer.New();
        var orbs = player.FoxOrb;
        Assert.Equal(("1 2", 1, EvolveOrb), (Unlocked(), orbs.GetCurrentTier(), orbs.GetNextOrb()?.Id));
        Assert.False(orbs.Evolve());

        // 499 stones are one short of two orbs at 100 + 150 each. The first orb takes 250 and then
        // pays 0 although stones are left; the second takes 100 and then pays 0, because 149 do
        // not cover 150.
        player.Currency.Add(eCurrencyType.FOX_ORB_STONE, 2 * (100 + 150) - 1);
        var (first, second) = (orbs.DicItems[1], orbs.DicItems[2]);
        Assert.Equal([100, 150, 0, 100, 0], new[] { first, first, first, second, second }.Select(Pay));
        player.Currency.Add(eCurrencyType.FOX_ORB_STONE, 1);
        Assert.True(second.LevelUp() && orbs.Evolve());
        Assert.Equal(("1 2 3 4 5", 2, 20), (Unlocked(), orbs.GetCurrentTier(), first.GetEffectValue()));

        orbs.DicItems[6].SetUnlock();
        Assert.True(orbs.IsMaxTier() && orbs.GetNextOrb() is null && !orbs.CanEvolve());

        long Pay(FoxOrbData orb)
        {
            long before = player.Currency.GetAmount(eCurrencyType.FOX_ORB_STONE);
            orb.LevelUp();
            return before - player.Currency.GetAmount(eCurrencyType.FOX_ORB_STONE);
        }

        string Unlocked() => string.Join(' ', orbs.DicItems.Values.Where(orb => orb.Unlocked).Select(orb => orb.Id));
    }

    [Fact]
    public void An_album_rises_with_its_items()
    {
        var player = TestPlayer.New();
        var album = player.Album.DicItems[Album];
        player.Weapon.AddItem(Rapier, 9);
        player.Weapon.DicItems[Rapier].AddLevel();
        Assert.False(album.AddLevel());
        player.Pet.AddItem(Pet, 9);
        Assert.False(album.AddLevel());
        player.Pet.DicItems[Pet].AddLevel();

        // Weapon and pet must both have gained a level; owning the pet was not enough above. The
        // second rise is refused because the condition has now gone up to 3.
        Assert.True(album.AddLevel());
        Assert.False(album.AddLevel());
        Assert.Equal((1, 100, 3), (album.Level, album.GetEffectValue(), album.ListMaterial[0].condition));
    }

    [Fact]
    public void Temples_open_with_the_dispatch_level_and_store_up_to_their_size()
    {
        var player = TestPlayer.New();
        var (temple, later) = (player.Dispatch.DicItems[Temple], player.Dispatch.DicItems[LaterTemple]);
        Assert.Equal((eDispatchState.READY, eDispatchState.LOCKED), (temple.State, later.State));

        player.Costume.AddItem(HammerCostume, 1);
        temple.SetCostume(HammerCostume);
        temple.AddFameExp(900);
        temple.AddDispatchExp(900);
        // Of the 900 added, fame keeps 500 and experience 50. The state stays ING with both cut
        // off at their limits, until gift points come in too.
        Assert.Equal((eDispatchState.ING, 500, 50), (temple.State, temple.StoredFame, temple.StoredDispatchExp));
        temple.AddGiftPoint(5000);
        Assert.Equal(eDispatchState.DONE, temple.State);
        // The level lifts the fame limit from 500 to 550, so the 500 in store no longer fill it
        // and the temple goes back to work.
        temple.AddLevel();
        Assert.Equal((eDispatchState.ING, 550), (temple.State, temple.GetMaxFame()));

        // The gain is far beyond an int, so Exp has to stop at int.MaxValue instead of wrapping
        // round.
        player.Dispatch.AddExp(long.MaxValue / 2);
        Assert.Equal((int.MaxValue, 3, true, 0), (player.Dispatch.Exp, player.Dispatch.Level, player.Dispatch.IsMaxLevel(), player.Dispatch.NeedExpForDisplay));
        Assert.Equal(eDispatchState.READY, later.State);

        TestPlayer.Save();
        temple = TestPlayer.Load().Dispatch.DicItems[Temple];
        Assert.Equal((HammerCostume, true), (temple.Costume?.Id, temple.Periodic is not null));
        // Costume 0 takes the costume off, which ends the work but leaves the stored fame in
        // place.
        temple.SetCostume(0);
        Assert.Equal((eDispatchState.READY, 500), (temple.State, temple.StoredFame));
    }

    [Fact]
    public void Meditation_rises_with_its_games()
    {
        var player = TestPlayer.New();
        var meditation = player.Meditation;
        int levels = 0;
        meditation.OnLevelUp.Add(() => levels++);

        Assert.False(meditation.AddExp(9));
        Assert.True(meditation.AddExp(11));
        // 9 and 11 make 20 experience and lead to level 3, with OnLevelUp raised once. A handler
        // should read the level, not count the calls.
        Assert.Equal((3, 1), (meditation.GetLevel(), levels));

        foreach (var level in SpecCall.GetMeditationTreeAll()) Assert.True(meditation.AddTrained(level));
        Assert.False(meditation.AddTrained(SpecCall.GetMeditationTree(2)!));
        // However many rows the loop trained, the last one alone remains in the list.
        Assert.Equal([2], meditation.TrainedIds);

        Assert.True(meditation.AddMiniGameBlock(new MediationMiniGameBlockData(13, 1001)));
        Assert.False(meditation.AddMiniGameBlock(new MediationMiniGameBlockData(13, 1002)) || meditation.RemoveMiniGameBlock(12));
        // Index 13 at (6, 1) agrees with rows of seven: 13 = 1 * 7 + 6.
        Assert.Equal(new Vector2(6, 1), meditation.MiniGameBlocks[0].IdxXY);
        Assert.True(meditation.RemoveMiniGameBlock(13));
    }
}
