/*
 * Lists what the player can do in the guild, the league and the boss raid, each errand with a
 * condition on the player's data and an action that walks through the screens. The steps of an
 * action are chained so that the first one that fails ends it quietly. Fights, and the way to the
 * boss raid, go through the shared DungeonErrands.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Robot;

/// <summary>The guild, the league and the boss raid, each with its shop.</summary>
public sealed class ContestErrands(ScreenDriver driver) : Errands(driver)
{
    const string OpenGuild = "Amber Lanterns";
    /// <summary>
    /// The raid shop and the rings spend the same coin. With 60 to 199 raid coins only the rings
    /// qualify, from 200 on both do.
    /// </summary>
    const int CoinsWorthAVisit = 200, CoinsWorthRings = 60;

    readonly DungeonErrands dungeons = new(driver);

    /// <summary>
    /// The discards turn a chain of conditions into a statement, which a lambda without a result
    /// needs.
    /// </summary>
    protected override IEnumerable<Errand> List =>
    [
        new("join a guild", static () => IsOpen(eContentUnlockKey.GUILD) && !GuildSystem.HasGuild, Join),
        AtBadge("guild attendance", "SKY_ISLAND/GUILD/ATTENDANCE", () => Run.Play(1)),
        new("guild raid", static () => GuildSystem.HasGuild && Data.Guild.Profile.RaidEnterCount == 0,
            () => _ = EnterHall() && Driver.Open("btnRaid") && dungeons.Fight("btnRaidEnter")) { Weight = .5 },
        AtBadge("guild raid rewards", "SKY_ISLAND/GUILD/RAID/REWARD", "goClaimAllOn"),
        Shop("guild shop", eCurrencyType.GUILD_COIN, () => GuildSystem.HasGuild && EnterHall(), "btnBuy"),
        new("league", static () => IsOpen(eContentUnlockKey.MARTIALARTS) && Held(eCurrencyType.DUNGEON_TICKET_MARTIALARTS) > 0,
            () => _ = Driver.Open("goMartialArts") && dungeons.Fight("btnBoutByTicket")) { Weight = 1.5 },
        Shop("league shop", eCurrencyType.MARTIALARTS_COIN, () => Driver.Open("goMartialArts"), "goPurchaseBtnOn"),
        new("boss raid", static () => IsOpen(eContentUnlockKey.BOSS_RAID) && DungeonSystem.HasAnyEnterableProperty(eCurrencyType.DUNGEON_TICKET_BOSS_RAID),
            () => _ = dungeons.Open(eDungeonType.BOSSRAID) && Driver.Open("goEnterBtnOn") && Driver.TryTap("btnQuickEquip")
                && dungeons.Fight("goActiveEnterBtn"))
            { Weight = 1 },
        Shop("raid shop", eCurrencyType.RAID_COIN, () => dungeons.Open(eDungeonType.BOSSRAID), "btnBuy"),
        new("summon rings", static () => IsOpen(eContentUnlockKey.BOSS_RAID) && Held(eCurrencyType.RAID_COIN) >= CoinsWorthRings, SummonRings),
    ];

    bool EnterHall() => Driver.Open("btnSkyIsland", "btnGuild");

    /// <summary>
    /// Two buttons are called goApply: the one in the list of results comes first, then the one
    /// below guildJoin, with membership as the sign of success.
    /// </summary>
    void Join()
    {
        if (!EnterHall() || !Driver.TryTap("inputSearch")) return;
        Run.Mouse.Type(OpenGuild);
        // Submits the typed name; the list is only used after that.
        new GuildPlayer(Run).PressEnter();
        if (Driver.Open("scroller/goApply")) Driver.Use(() => Driver.Find("guildJoin/goApply"), static () => GuildSystem.HasGuild);
    }

    /// <summary>Buys from the top of the list. The button of an unaffordable or sold-out product may do nothing.</summary>
    Errand Shop(string name, eCurrencyType coin, Func<bool> enter, string button) => new(name, () => Held(coin) >= CoinsWorthAVisit, () =>
    {
        // The offers are collected before the first purchase, so changes to the screen while
        // buying don't disturb the loop.
        if (!enter() || !Driver.Open("btnShop")) return;
        foreach (var offer in Driver.Shown<Button>().FindAll(control => control.Object.Name == button)) Driver.TryBuy(offer.Object, coin);
    })
    { Pause = 1200 };

    /// <summary>
    /// Starts from the raid's shop, and leaves it to SummonErrands to stop when the coins run out.
    /// </summary>
    void SummonRings()
    {
        if (dungeons.Open(eDungeonType.BOSSRAID) && Driver.Open("btnShop")) new SummonErrands(Driver).DrawWhileAffordable();
    }
}
