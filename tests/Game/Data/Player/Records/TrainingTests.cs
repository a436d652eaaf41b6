/*
 * Checks the price, the stat and the stored form of trainings against the bands in
 * SmallProgressData. A training's price follows from its level and from the player's fox grade,
 * and its stat adds up over the bands passed. Trainings without a row in the game data stay in the
 * saved list but are left out of the lookup.
 */
namespace Thornvale.Game.Tests.Data.Player.Records;

public class TrainingTests : GameTest
{
    [Theory]
    [InlineData(0, 100, 0)]
    [InlineData(1, 110, 5)]
    [InlineData(10, 200, 50)]
    [InlineData(11, 270, 58)]
    [InlineData(20, 450, 130)]
    [InlineData(22, 490, 146)]
    public void Price_and_stat_grow_band_by_band(int level, long price, double value)
    {
        var training = TestPlayer.New().Train.GetTrain(0, eStat.atk_power)!;
        training.Level = level;
        // Level is set directly, so the price must be worked out again by hand. It is the band's
        // entry price plus its step times the whole level: 50 + 20 * 11 = 270 at level 11. The
        // stat sums both bands, 10 * 5 + 1 * 8 = 58. Past the top, level 22 still counts on in the
        // last band.
        training.UpdateUpgradeCost();

        Assert.Equal((price, value, 20, level >= 20), (training.UpgradeCost, training.GetFinalValue(), training.MaxLevel, training.IsMaxLevel));
    }

    [Fact]
    public void A_level_is_bought_for_its_price()
    {
        var player = TestPlayer.New();
        var training = player.Train.GetTrain(0, eStat.critical_rate)!;
        // The prices are 10, 11 and 12, so 32 gold buy two levels and the 11 left over are one
        // short of the third.
        player.Currency.Add(eCurrencyType.GOLD, 10 + 11 + 11);

        Assert.True(training.TryUpgrade() && training.TryUpgrade());
        Assert.False(training.TryUpgrade());
        Assert.Equal((2, 11), (training.Level, player.Currency.GetAmount(eCurrencyType.GOLD)));

        player.FoxGrade.AddExp(400); // a tenth off
        // 12 less a tenth is 10.8, which comes out as 11. The new grade reaches the prices without
        // a call to UpdateUpgradeCost here.
        Assert.Equal(11, training.UpgradeCost);
        Assert.Equal(90, player.Train.GetTrain(0, eStat.atk_power)!.UpgradeCost);
    }

    [Fact]
    public void What_the_game_data_lack_is_kept_and_left_alone()
    {
        TestPlayer.New();
        TestPlayer.Server.Put(eUserData.Train, """{"Trains":[{"Key":"hp_regen","Level":7},{"Key":"no_stat","Level":7},{"Key":"atk_power","Level":3}]}""");
        var trainings = TestPlayer.Load().Train;

        Assert.Equal([eStat.atk_power, eStat.critical_rate], trainings.DicItems.Keys.Select(key => key.Stat));
        // The stored entries keep their order and levels, and critical_rate, which has a row but
        // was not saved, is added at level 0.
        Assert.Equal(["hp_regen 7", "no_stat 7", "atk_power 3", "critical_rate 0"], trainings.Trains.Select(training => $"{training.Key} {training.Level}"));
        Assert.Null(trainings.GetTrain(0, eStat.hp_regen));
    }
}
