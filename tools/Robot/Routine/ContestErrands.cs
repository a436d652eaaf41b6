using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Robot;

/// <summary>The guild, the league and the boss raid, each with its shop.</summary>
public sealed class ContestErrands(Hand hand) : Errands(hand)
{
    const string OpenGuild = "Amber Lanterns";
    const int CoinsWorthAVisit = 200, CoinsWorthRings = 60;

    readonly DungeonErrands dungeons = new(hand);

    protected override IEnumerable<Errand> List =>
    [
        new("join a guild", static () => IsOpen(eContentUnlockKey.GUILD) && !GuildSystem.HasGuild, Join),
        AtBadge("guild attendance", "SKY_ISLAND/GUILD/ATTENDANCE", () => Run.Play(1)),
        new("guild raid", static () => GuildSystem.HasGuild && Data.Guild.Profile.RaidEnterCount == 0,
            () => _ = EnterHall() && Hand.Open("btnRaid") && dungeons.Fight("btnRaidEnter")) { Appeal = .5 },
        AtBadge("guild raid rewards", "SKY_ISLAND/GUILD/RAID/REWARD", "goClaimAllOn"),
        Shop("guild shop", eCurrencyType.GUILD_COIN, () => GuildSystem.HasGuild && EnterHall(), "btnBuy"),
        new("league", static () => IsOpen(eContentUnlockKey.MARTIALARTS) && Held(eCurrencyType.DUNGEON_TICKET_MARTIALARTS) > 0,
            () => _ = Hand.Open("goMartialArts") && dungeons.Fight("btnBoutByTicket")) { Appeal = 1.5 },
        Shop("league shop", eCurrencyType.MARTIALARTS_COIN, () => Hand.Open("goMartialArts"), "goPurchaseBtnOn"),
        new("boss raid", static () => IsOpen(eContentUnlockKey.BOSS_RAID) && DungeonSystem.HasAnyEnterableProperty(eCurrencyType.DUNGEON_TICKET_BOSS_RAID),
            () => _ = dungeons.Open(eDungeonType.BOSSRAID) && Hand.Open("goEnterBtnOn") && Hand.TryTap("btnQuickEquip") && dungeons.Fight("goActiveEnterBtn"))
            { Appeal = 1 },
        Shop("raid shop", eCurrencyType.RAID_COIN, () => dungeons.Open(eDungeonType.BOSSRAID), "goBuyOn"),
        new("summon rings", static () => IsOpen(eContentUnlockKey.BOSS_RAID) && Held(eCurrencyType.RAID_COIN) >= CoinsWorthRings, SummonRings),
    ];

    bool EnterHall() => Hand.Open("btnSkyIsland", "btnGuild");

    void Join()
    {
        if (!EnterHall() || !Hand.TryTap("inputSearch")) return;
        Run.Mouse.Type(OpenGuild);
        new GuildPlayer(Run).PressEnter();
        if (Hand.Open("scroller/goApply")) Hand.Use(() => Hand.Find("guildJoin/goApply"), static () => GuildSystem.HasGuild);
    }

    /// <summary>Buys from the top of the list. A product that he cannot pay for, or that is sold out, rightly does nothing.</summary>
    Errand Shop(string name, eCurrencyType coin, Func<bool> enter, string button) => new(name, () => Held(coin) >= CoinsWorthAVisit, () =>
    {
        if (!enter() || !Hand.Open("btnShop")) return;
        foreach (var offer in Hand.Shown<Button>().FindAll(control => control.Object.Name == button)) Hand.TryBuy(offer.Object, coin);
    })
    { Pause = 1200 };

    void SummonRings()
    {
        if (dungeons.Open(eDungeonType.BOSSRAID) && Hand.Open("btnShop")) new SummonErrands(Hand).DrawWhileAffordable();
    }
}
