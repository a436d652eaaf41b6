/*
 * Plays the dungeons that cost tickets, covering wins, defeats, sweeps, adverts and refusals by
 * the server. Tickets, loot and level are read together as a Progress, so one comparison shows
 * that a step changed what it should and nothing else. The fixed order is Begin, then SetTickets,
 * then reading Loot as the base for the expected sum, then entering. A second Run without further
 * play checks what the server has kept.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;
using static Thornvale.GameData.Enums.eDungeonType;

namespace Thornvale.Play.Tests.Dungeons;

public sealed class TicketDungeonTests : DungeonTest
{
    /// <summary>What entering, winning and sweeping change.</summary>
    readonly record struct Progress(long Tickets, long Loot, int Level);

    /// <summary>
    /// The 6 tickets fall to 5, 4 and 3 with the three wins, and to 1 with the two sweeps.
    /// </summary>
    [Theory]
    [InlineData(GOLD), InlineData(GEM), InlineData(SKILL), InlineData(MONSTER_CARD), InlineData(NECKLACE)]
    public void Winning_retrying_going_on_and_sweeping_cost_one_ticket_each_and_survive_a_restart(eDungeonType type)
    {
        long loot = 0;
        Run(game =>
        {
            var hero = Begin(game);
            SetTickets(type, 6);
            loot = Loot(type);

            hero.Enter(type);
            Win(level: 1, ticketsLeft: 5);
            hero.Start("buttonDungeonRetry");
            Win(level: 1, ticketsLeft: 4);
            hero.Start("buttonDungeonNextStage");
            Win(level: 2, ticketsLeft: 3);

            hero.ComeBack();
            // Having won levels 1 and 2, the player finds level 3 already chosen when he comes
            // back.
            Assert.Equal(3, ((PopupTicketDungeon)PopupManager.TopEscapablePopup!)._bindedSpec!.stage_order);
            DungeonScreens.GiveSweepPack();
            // Level 3 has not been beaten, so the sweep has to go back to level 2.
            hero.ChooseLevel(2);
            hero.Sweep(type, 2);
            loot += 2 * RewardOf(type, 2).item_count;
            Assert.Equal(new Progress(1, loot, 3), ProgressIn(type));
            // Sweeps count as entries: three fights and two sweeps make 5.
            Assert.Equal((5, true), (Record(type).EnterCount, Adventurer.IsRewardShown));

            // Wins the running fight and adds its reward to the expected loot before comparing.
            // The level reached is one above the level won, so winning level 1 a second time
            // leaves it at 2.
            void Win(int level, int ticketsLeft)
            {
                Strengthen();
                Assert.True(hero.Fight());
                loot += RewardOf(type, level).item_count;
                Assert.Equal(new Progress(ticketsLeft, loot, level + 1), ProgressIn(type));
            }
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal(new Progress(1, loot, 3), ProgressIn(type));
        });
    }

    [Theory]
    [InlineData(GOLD), InlineData(GEM), InlineData(SKILL), InlineData(MONSTER_CARD), InlineData(NECKLACE)]
    public void Losing_and_leaving_cost_nothing(eDungeonType type) => Run(game =>
    {
        var hero = Begin(game);
        SetTickets(type, 1);
        long loot = Loot(type);

        hero.Enter(type);
        // Nothing strengthens the hero here, so he loses on his own.
        Assert.False(hero.Fight());
        var popup = PopupManager.GetOpened<PopupDungeonFail>()!.Object;
        // The ticket's picture is shown for all five types, but the card arena leaves out the line
        // about the returned key.
        Assert.Equal((true, type != MONSTER_CARD), (popup.FindBelow("imgTicket")!.IsActive, popup.FindBelow("txtKeyReturned")!.IsActive));
        hero.Press("btnTrain");
        Assert.Equal(eTabMenuType.GROWTH, LobbyUI.BottomTab!.SelectedTab);

        hero.Enter(type);
        game.Play(3);
        hero.GiveUp();
        Assert.Equal(new Progress(1, loot, 1), ProgressIn(type));
        // Both entries are counted although neither was won. The ticket is still there, so it is
        // the win that costs one.
        Assert.Equal((2, 1f), (Record(type).EnterCount, Speed));
    });

    /// <summary>
    /// The necklace dungeon reports its clear through a call of its own, so the refused method
    /// differs by type.
    /// </summary>
    [Theory]
    [InlineData(GEM, "ClearDungeon"), InlineData(MONSTER_CARD, "ClearDungeon"), InlineData(NECKLACE, "ClearDungeonNecklace")]
    public void A_refused_clear_or_sweep_takes_nothing_and_a_crash_after_an_accepted_one_returns_no_ticket(eDungeonType type, string call)
    {
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = call };
        long loot = 0;
        Run(proxy.Address, game =>
        {
            var hero = Begin(game);
            SetTickets(type, 2);
            loot = Loot(type);

            hero.Enter(type);
            Strengthen();
            // The strengthened hero wins, but the refused clear turns the result into a defeat
            // that takes no ticket and pays nothing.
            Assert.False(hero.Fight());
            Assert.Equal(new Progress(2, loot, 1), ProgressIn(type));

            PopupManager.Hide(ePopupType.COMMON);
            // Level 1 is marked as beaten in the player's data, because only then can it be swept.
            // That explains the level of 2 expected from here on.
            Player.Dungeon.ClearDungeon(type, 1);
            DungeonScreens.GiveSweepPack();
            game.Play(1);
            hero.ChooseLevel(2);
            hero.ChooseLevel(1);
            hero.Sweep(type, 2);
            Assert.Equal(new Progress(2, loot, 2), ProgressIn(type));
            Assert.False(Adventurer.IsRewardShown);

            proxy.RefusedMethod = null;
            PopupManager.Hide(ePopupType.COMMON);
            game.Play(1);
            game.Mouse.Back();
            game.Play(1);
            hero.Enter(type);
            Strengthen();
            // The run ends right after the accepted clear, with no save requested in between, and
            // so stands for a crash.
            Assert.True(hero.Fight());
        });
        Run(game =>
        {
            game.Enter();
            // Of 2 tickets one is spent and one reward is held. The level stays at 2, because the
            // last fight was for level 1 again.
            Assert.Equal(new Progress(1, loot + RewardOf(type, 1).item_count, 2), ProgressIn(type));
        });
    }

    [Fact]
    public void The_mine_can_be_left_while_its_lost_carriage_burns() => Run(game =>
    {
        var hero = Begin(game);
        SetTickets(GEM, 1);
        hero.Enter(GEM);
        // The defeat is awaited only up to the END state, so that giving up falls between the
        // defeat and its popup.
        game.Until(static () => InGameManager.Battle!.State == eBattleState.END, "the defeat", 600);

        hero.GiveUp();
        // The wait is long enough for a late fail popup to appear, which must not happen after
        // leaving.
        game.Play(8);
        Assert.Equal((1, false), (Tickets(GEM), PopupManager.IsOpened(ePopupType.DUNGEON_FAIL)));
    });

    [Fact]
    public void An_advert_buys_one_entry_and_nothing_is_free_once_all_entries_are_gone() => Run(game =>
    {
        var hero = Begin(game);
        SetTickets(GEM, 0);
        Player.Profile.AdCountDungeonGem = 1;
        Player.Dungeon.ClearDungeon(GEM, 1);

        hero.Open(GEM);
        // With level 1 beaten, level 2 is next and level 3 out of reach, so its button must not
        // start anything.
        hero.ChooseLevel(3);
        hero.Press("goButtonEnterNotYet");
        hero.ChooseLevel(1);
        hero.Press("goButtonEnterOn");
        // Declining the advert must neither start the dungeon nor use up the advert entry.
        hero.Press("btnCancel");
        Assert.Equal((false, 1), (Adventurer.IsAway, Player.Profile.AdCountDungeonGem));

        hero.Press("goButtonEnterOn");
        hero.Press("btnConfirm");
        hero.WatchAdvert();
        game.Until(static () => InGameManager.BattleMode == eBattleMode.GEM, "the mine");
        // The advert is turned into a ticket, which is not spent by entering. The anonymous types
        // put names to the numbers when the comparison fails.
        Assert.Equal(new { Tickets = 1L, AdCountDungeonGem = 0 }, new { Tickets = Tickets(GEM), Player.Profile.AdCountDungeonGem });
        game.Play(1);
        hero.GiveUp();

        DungeonScreens.GiveSweepPack();
        hero.Open(GEM);
        hero.Press("goActiveSweepBtn");
        // The tickets vanish while the sweep panel is open, so the panel itself has to notice that
        // there is nothing left to spend.
        SetTickets(GEM, 0);
        long gems = Loot(GEM);
        hero.Press("goInactiveSweep");
        game.Mouse.Back();
        game.Play(1);
        hero.Press("goButtonEnterOff");
        Assert.Equal((gems, false), (Loot(GEM), Adventurer.IsAway));
    });

    /// <summary>
    /// Without tickets the skill dungeon, its adverts used up too, shows the disabled entry button,
    /// while the crystal still offers an advert. Either sign must disappear with the new day.
    /// </summary>
    [Theory, InlineData(SKILL, "goButtonEnterOff"), InlineData(ATTRIBUTE, "goIconAd")]
    public void An_open_popup_offers_the_new_days_entries_from_midnight_on(eDungeonType type, string signOfNone) => Run(game =>
    {
        var hero = Begin(game);
        SetTickets(type, 0);
        Player.Profile.AdCountDungeonSkill = 0;
        hero.Open(type);
        // The same popup object is kept past midnight, since it has to refresh itself without
        // being opened again.
        var popup = PopupManager.TopEscapablePopup!.Object;
        Assert.True(popup.FindBelow(signOfNone)!.IsActive);

        Machine.Clock.Pass(TimeSpan.FromDays(1));
        game.Until(() => Tickets(type) > 0, "the new day");
        Assert.False(popup.FindBelow(signOfNone)!.IsActive);
    });

    [Fact]
    public void The_sweep_of_a_crystal_shows_all_that_it_will_pay() => Run(game =>
    {
        var hero = Begin(game);
        DungeonScreens.GiveSweepPack();
        hero.Open(ATTRIBUTE);
        hero.Press("btnChoose");
        hero.Press("btnSweep");
        var panel = game.Mouse.Find("btnMost")!.GetInParents<SweepView>()!;
        var shown = panel.Object.GetAllBelow<CellItemView>().Select(static cell => cell.BindedData!.Id);
        // The order is compared along with the ids: the cells must follow the reward data one by
        // one.
        Assert.Equal(panel.GetRewardData().Select(static reward => reward.Spec.id), shown);
    });

    [Fact]
    public void Sweeping_needs_its_pack_and_spends_advert_entries_only_with_the_ad_free_pack() => Run(game =>
    {
        var hero = Begin(game);
        SetTickets(SKILL, 3);
        Player.Profile.AdCountDungeonSkill = 2;
        Player.Dungeon.ClearDungeon(SKILL, 1);
        hero.Open(SKILL);
        hero.ChooseLevel(1);

        hero.Press("goActiveSweepBtn");
        // Without the pack the sweep button leads to an offer to buy it.
        Assert.True(PopupManager.IsOpened(ePopupType.PRODUCT_PROPOSAL_DUNGEON_MASTER));
        game.Mouse.Back();
        game.Play(1);

        DungeonScreens.GiveSweepPack();
        Assert.Equal(3, MaxSweeps());
        game.Mouse.Back();
        game.Play(1);

        DungeonScreens.Give(eProductID.qvex_pack_ad_free);
        // The ad-free pack adds the 2 advert entries to the 3 tickets. One step down from 5 leaves
        // 4 sweeps, which take all 3 tickets first and then one advert.
        Assert.Equal(5, MaxSweeps());
        long scrolls = Loot(SKILL);
        hero.Press("btnLess");
        hero.Press("goActiveSweep");
        Assert.Equal(new Progress(0, scrolls + 4 * RewardOf(SKILL, 1).item_count, 2), ProgressIn(SKILL));
        Assert.Equal(1, Player.Profile.AdCountDungeonSkill);

        // Opens the sweep panel and leaves it open at its maximum. The first caller therefore goes
        // back before the next step, while the second goes on to sweep from there.
        int MaxSweeps()
        {
            hero.Press("goActiveSweepBtn");
            hero.Press("btnMost");
            return game.Mouse.Find("btnMost")!.GetInParents<SweepView>()!.counter;
        }
    });

    [Fact]
    public void The_arena_waits_for_a_card_limits_redraws_and_forgets_its_buffs() => Run(game =>
    {
        var hero = Begin(game);
        hero.Enter(MONSTER_CARD);
        Strengthen();
        var arena = (MonsterCardBattleController)InGameManager.Battle!;
        game.Until(static () => PopupManager.GetOpened<PopupMonsterCardDungeonCardSelect>() is not null, "the first choice");
        game.Play(1);

        // Neither Back nor the disabled confirm button may get the player past the choice while no
        // card is chosen.
        game.Mouse.Back();
        hero.Press("goConfirmOff");
        hero.Press("goAdOn");
        hero.WatchAdvert();
        hero.Press("goAdOff");
        var coolTime = InGameManager.Hero!.Module<HeroWeaponModule>()!.CurSelected!.DicSkill[eSkillSlotType.ACTIVE_1].Parameter!.CoolTime;
        // A freshly started cooldown serves as a clock: if it is still whole after 200 seconds,
        // the battle has truly stood still.
        coolTime.SetCoolDown();
        game.Play(200);
        Assert.Equal(coolTime.GetCoolTime(), coolTime.LeftCoolTime);
        Assert.Equal((1, eBattleState.READY, 2, 0), (arena.StageData!.Wave, arena.State, arena.TotalBuffAdCount, arena.CurWaveBuffAdCount));

        hero.Press("listCell");
        hero.Press("goConfirmOn");
        game.Until(() => arena.State == eBattleState.BATTLE, "the second wave");
        // The one chosen card gives exactly one effect. The timer checked next has hardly moved,
        // so the long wait was not charged to the second wave.
        Assert.Equal((true, 1), (arena.IsBossMode, arena.DicVolatileEffect.Count));
        Assert.InRange(arena.StageData.GetTimer()!.Progress, 0, .01);

        hero.GiveUp();
        // By now the current battle is another one, into which no effect of the arena may be
        // carried.
        Assert.Empty(InGameManager.Battle!.DicVolatileEffect);
    });

    /// <summary>
    /// Reads all three values at the moment of the call, so take it only after the step under test
    /// has finished.
    /// </summary>
    static Progress ProgressIn(eDungeonType type) => new(Tickets(type), Loot(type), Record(type).CurStage);
}
