/*
 * Covers the amounts a player holds of each currency: what a new player gets, how old saves are
 * completed, and how Add, Use and the server's updates change an amount. The save tests write a
 * valid currency document, edit its JSON on the test server and load it again. The others work on
 * a fresh player in memory.
 */
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Tests.Data.Player;

public class PlayerCurrencyTests : GameTest
{
    [Theory]
    [InlineData(eCurrencyType.DUNGEON_TICKET_GOLD, 2)]
    [InlineData(eCurrencyType.DUNGEON_TICKET_BOSS_RAID, 2)]
    [InlineData(eCurrencyType.MEDITATION_MINIGAME_POINT, 10)]
    [InlineData(eCurrencyType.GOLD, 0)]
    public void A_new_player_starts_with_full_tickets(eCurrencyType type, long amount)
    {
        var player = TestPlayer.New();

        Assert.Equal(amount, player.Currency.GetAmount(type));
        Assert.Equal(3, player.Profile.AdCountDungeonBossRaid);
    }

    /// <summary>
    /// An entry that is null, or whose Id is not that of its currency, is replaced by an empty one:
    /// Gold with Id 5 loses its 70, with Id 2 it keeps them.
    /// </summary>
    [Theory]
    [InlineData("DungeonTicketGold", null, eCurrencyType.DUNGEON_TICKET_GOLD, 0)]
    [InlineData("Gold", """{"Id":5,"Amount":70}""", eCurrencyType.GOLD, 0)]
    [InlineData("Gold", """{"Id":2,"Amount":70}""", eCurrencyType.GOLD, 70)]
    public void An_old_save_is_completed(string name, string? entry, eCurrencyType type, long amount)
    {
        TestPlayer.New();
        TestPlayer.Save();
        var document = JObject.Parse(TestPlayer.Server.Documents[eUserData.Currency]);
        document[name] = entry is null ? null : JObject.Parse(entry);
        TestPlayer.Server.Put(eUserData.Currency, document);

        Assert.Equal(amount, TestPlayer.Load().Currency.GetAmount(type));
    }

    [Fact]
    public void An_old_save_gets_the_first_tickets_of_every_newer_dungeon()
    {
        var newer = Enum.GetValues<eCurrencyType>()
            .Where(static type => type > eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING && $"{type}".StartsWith("DUNGEON_TICKET_", StringComparison.Ordinal));
        TestPlayer.New();
        TestPlayer.Save();
        var document = JObject.Parse(TestPlayer.Server.Documents[eUserData.Currency]);
        // Enum names and JSON names differ in underscores and case alone, so DUNGEON_TICKET_GOLD
        // finds DungeonTicketGold. The property is removed, not set to null, because a null entry
        // loads as 0 without first tickets.
        foreach (var type in newer) document.Property($"{type}".Replace("_", ""), StringComparison.OrdinalIgnoreCase)!.Remove();
        TestPlayer.Server.Put(eUserData.Currency, document);

        var currency = TestPlayer.Load().Currency;
        // Joining the names makes a failure say which currencies came back empty.
        Assert.Equal("", string.Join(", ", newer.Where(type => currency.GetAmount(type) == 0)));
    }

    [Fact]
    public void Nothing_is_spent_that_is_not_there()
    {
        var money = TestPlayer.New().Currency;
        int changes = 0;
        money.Add(eCurrencyType.GOLD, 10);
        // Listens after the 10 gold were added, so the count covers the two calls of Use: none for
        // the refused one, one for the other.
        money.AddListener(eCurrencyType.GOLD, () => changes++);

        Assert.False(money.Use(eCurrencyType.GOLD, 11));
        Assert.Equal((10, 0), (money.GetAmount(eCurrencyType.GOLD), changes));
        Assert.True(money.Use(eCurrencyType.GOLD, 10));
        Assert.Equal((0, 10, 1), (money.Gold.Amount, money.Gold.AccUse, changes));
    }

    [Fact]
    public void Riches_stop_at_the_end_of_the_range()
    {
        var money = TestPlayer.New().Currency;
        money.Add(eCurrencyType.GOLD, long.MaxValue);
        // A plain sum would wrap round to a negative amount here; Add has to stay at the maximum.
        money.Add(eCurrencyType.GOLD, 1);

        Assert.Equal(long.MaxValue, money.GetAmount(eCurrencyType.GOLD));
    }

    [Fact]
    public void The_server_decides_what_it_owns()
    {
        var money = TestPlayer.New().Currency;
        money.UpdateGemAmount(500);
        money.Gold.UpdateValue(500);

        // The gem amount is set without counting as earned, so AccAdd stays 0, while UpdateValue
        // leaves gold untouched.
        Assert.Equal((500, 0, 0), (money.Gem.Amount, money.Gem.AccAdd, money.Gold.Amount));
    }
}
