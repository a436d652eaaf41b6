/*
 * Follows monster cards through drawing, wearing, filtering, upgrading and decomposing. Enter
 * unlocks the needed content and returns a CardCollector that works the screens, while Give and
 * Reserve prepare cards directly in the player's data. The tests act through taps and then compare
 * the screen with Cards, the player's stored collection. The decomposition test uses a proxy that
 * can refuse the request, and a second run to see what was saved.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.MonsterCards;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.MonsterCards;
using Thornvale.Play.Tests.Summons;
using static Thornvale.GameData.Enums.eCurrencyType;

namespace Thornvale.Play.Tests.MonsterCards;

public sealed class MonsterCardTests : SummonTest
{
    static PlayerMonsterCard Cards => Player.MonsterCard;

    [Fact]
    public void A_draw_blocks_input_until_its_cards_are_shown_even_when_cut_short() => PlayCards((game, cards) =>
    {
        Hold(game, CARD_STONE, 320);
        cards.OpenInventory();
        game.Mouse.Tap("btnSummonCard");
        cards.Draw(1);
        Assert.Equal([Cards.Items[0].Id], Drawn.Select(static cell => cell.BindedData!.Id));
        game.Mouse.Back();

        game.Mouse.Tap("Summon x5");
        game.Play(1);
        // The five new cards are already owned while the reward screen is still closed, so cutting
        // the show short can't lose them.
        Assert.Equal((6, false), (Cards.Items.Count, Rewards.IsOpen));
        // Neither another draw nor a way to a different screen may be found while the draw is
        // running.
        Assert.All(new[] { "Summon x5", "Gear", "Hero", "btnMenu" }, control => Assert.Null(game.Mouse.Find(control)));
        game.Mouse.Back();
        game.Play(3);
        Assert.Equal((5, null), (Drawn.Count, game.Mouse.Find("goAutoBtn")));

        game.Mouse.Back();
        game.Mouse.Tap("Summon");
        game.Mouse.Tap("Summon x5");
        game.Play(2);
        Assert.False(Rewards.IsOpen);
        game.Mouse.Await("goAutoBtn");
        // One card and twice five make eleven. They cost 220 of the 320 stones together, so a draw
        // paid twice would show here.
        Assert.Equal((11, 100), (Cards.Items.Count, Held(CARD_STONE)));
    });

    [Fact]
    public void Five_cards_make_a_set_and_a_sixth_takes_the_slot_of_its_type() => PlayCards((game, cards) =>
    {
        // ToList gives the cards once; a lazy query would add new ones each time it is read.
        var set = Enumerable.Range(1, 5).Select(static type => Give(rarity: 3, set: 1, type)).ToList();
        var rival = Give(rarity: 4, set: 2, type: 3);
        cards.OpenInventory();
        cards.Equip(set[0]);
        cards.Tap(set[1]);
        Assert.NotNull(game.Mouse.Find("goUpIcon"));
        // Only the first card is worn so far, yet the set number reads 2: the window counts the
        // card being looked at as if it were on.
        Assert.StartsWith("<color=#ffd57e>2</color>", Texts("txtSetNumber").Single());
        game.Mouse.Tap("goButtonEquip");
        double withTwo = Power;

        foreach (var card in set.Skip(2)) cards.Equip(card);
        // Also checks the order: the card of type 1 sits in the first slot, that of type 5 in the
        // last.
        Assert.Equal(set, Cards.ListEquippedItem);
        Assert.True(Power > withTwo);
        game.Mouse.Tap("listSetIcon/imgIcon");
        Assert.Equal(["5 cards together"], Texts("listTxtSetTitle2"));
        game.Mouse.Back();

        cards.Equip(rival);
        // The rival is of type 3, so it replaces the card at index 2 without asking for a slot.
        Assert.Equal(rival, Cards.ListEquippedItem[2]);
        cards.Tap(rival);
        game.Mouse.Tap("goButtonUnEquip");
        Assert.Null(Cards.ListEquippedItem[2]);

    });

    [Theory, InlineData(false), InlineData(true)]
    public void A_card_of_a_sixth_type_asks_for_the_slot_to_replace(bool isFromUpgrade) => PlayCards((game, cards) =>
    {
        // Fills the five slots directly, type 1 at index 0 up to type 5 at index 4, so that no
        // slot is free.
        foreach (int type in Enumerable.Range(1, 5)) Cards.EquipItem(Give(rarity: 3, set: 1, type).Cid, type - 1);
        var (villain, other) = (Give(rarity: 3, set: 2, type: 5), Give(rarity: 4, set: 3, type: 1));
        cards.OpenInventory();
        // The second case comes from an upgrade in which the villain was tapped as material;
        // equipping him must ask for a slot there too.
        if (isFromUpgrade)
        {
            cards.BeginUpgrade(other);
            cards.Tap(villain);
        }
        cards.Equip(villain);
        game.Play(.5);
        // Nothing is replaced until the player has picked a slot.
        Assert.DoesNotContain(villain, Cards.ListEquippedItem);

        // The second button stands for index 1, where the villain must end up.
        game.Mouse.Tap(game.Mouse.FindAll("btnSlot").ElementAt(1));
        Assert.Equal((1, false), (Cards.ListEquippedCid.IndexOf(villain.Cid), PopupMonsterCardInventory.isChangeMode));
        game.Mouse.Back();
        Assert.Null(PopupMonsterCardInventory.Active);
    });

    [Fact]
    public void The_filter_narrows_the_list_and_is_reset_by_reopening() => PlayCards((game, cards) =>
    {
        CardScreens.FillInventory(PlayerMonsterCard.INVENTORY_LIMIT);
        cards.OpenInventory();
        var list = game.Mouse.Find("scroller")!.Get<CellList>()!;
        Assert.Equal(["<color=#ff878c>200</color>/200"], Texts("txtInventoryAmount"));
        for (int round = 0; round < 2; round++)
        {
            // The list counts rows of six cards: 200 / 6 is 33, and the remaining two cards need a
            // 34th. The second round expects 34 again, which shows that reopening has dropped the
            // filter.
            Assert.Equal(34, list.Count);
            game.Mouse.Tap("btnFilter");
            game.Mouse.Tap("rtrSysTypeSelectView/Grade S");
            // Same count for the filtered cards: 20 of them would give 20 / 6 + 1 = 4 rows.
            Assert.Equal(Cards.Items.Count(static card => card.SpecItem.rarity == 4) / 6 + 1, list.Count);
            Assert.All(list.Object.GetAllBelow<CellMonsterCard>(), static cell => Assert.Equal(4, cell.Data!.SpecItem.rarity));
            game.Mouse.Back();
            cards.OpenInventory();
        }
    });

    [Fact]
    public void An_upgrade_stops_at_the_next_level_and_spares_a_material_that_was_locked_meanwhile() => PlayCards((game, cards) =>
    {
        var (card, locked, reserved, used, left) = (Give(3, 1, 1), Give(3, 1, 2), Give(3, 1, 5), Give(4, 1, 3), Give(5, 1, 4));
        // Has to come before the card is equipped, since Reserve uses the first slot and leaves it
        // empty.
        Reserve(reserved);
        // A known option makes the growth checkable: 100 has become 300 by level 3.
        card.Options[0] = new MonsterCardOption(id: 1, value: 100);
        cards.OpenInventory();
        cards.Equip(card);
        double before = Power;
        cards.BeginUpgrade(card);
        cards.Tap(locked);
        cards.Tap(left);
        // The first material already suffices for the next level, so the second tap only brings up
        // the notice.
        Assert.True(Says("PopupMonsterCard_Upgrade_Alert_EnoughToLevelUp"));

        // Locks the card after it had been chosen, so the selection made next must pass it over.
        cards.Tap(locked);
        game.Mouse.Tap("btnKeep");
        game.Mouse.Back();
        game.Mouse.Tap("goButtonAutoSelectOn");
        game.Mouse.Tap("goButtonLevelUpOn");

        Assert.Equal([left, card, locked, reserved], Cards.Items);
        // The experience equals that of the used card alone, so nothing else was consumed.
        Assert.Equal((used.GetMaterialExp(), 3, 300), (card.AccExp, card.Level, card.Options[0].Value));
        Assert.True(Power > before);
    });

    [Fact]
    public void A_refused_decomposition_destroys_nothing_and_an_accepted_one_pays_once()
    {
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "CardDecompose" };
        Run(proxy.Address, game =>
        {
            var cards = Enter(game);
            // Raises the fox grade, which adds the bonus to the stones paid below.
            Player.FoxGrade.AddExp(5000);
            var spare = Enumerable.Range(1, 3).Select(static type => Give(3, 1, type)).ToList();
            var (rare, locked, worn, reserved) = (Give(5, 1, 1), Give(3, 2, 1), Give(3, 2, 2), Give(3, 2, 3));
            Reserve(reserved);
            Hold(game, CARD_STONE, 0);
            cards.OpenInventory();
            cards.Equip(worn);
            cards.Tap(locked);
            game.Mouse.Tap("btnKeep");
            game.Mouse.Back();
            game.Mouse.Tap("btnDecomposition");
            cards.DecomposeCommonCards();
            // Three spare cards and four others are still there, with no stones paid and no reward
            // shown.
            Assert.Equal((7, 0, false), (Cards.Items.Count, Held(CARD_STONE), PopupManager.IsOpened(ePopupType.REWARD)));

            proxy.RefusedMethod = null;
            cards.DecomposeCommonCards();
            // The four left are rare, locked, worn or part of a saved loadout, and only the spare
            // ones are gone.
            Assert.Equal([rare, locked, worn, reserved], Cards.Items);
            // A tenth more for the fox grade, taken on the total: three times 4 alone would get no bonus.
            Assert.Equal(new { Paid = 13L, Shown = 13L }, new { Paid = Held(CARD_STONE), Shown = Drawn.Single().BindedData!.Amount });

            // Asks directly for cards that no longer exist, since the screen can't offer them any
            // more.
            var repeated = MonsterCardSystem.Decompose(spare);
            game.Until(() => repeated.IsDone, "the answer");
            // Three times 4 is 12, and a tenth more makes 13.2, cut to 13. A second payment would
            // have raised the balance.
            Assert.Equal(13, Held(CARD_STONE));
        });
        // Starts the game anew without the proxy, so the flags come from what was saved. They
        // follow the order above: rare, locked, worn, reserved. The last shows false twice because
        // being reserved is neither of the two flags.
        Run(game =>
        {
            game.Enter();
            Assert.Equal([(false, false), (true, false), (false, true), (false, false)], Cards.Items.Select(static card => (card.IsProtected, card.IsEquipped)));
        });
    }

    static ItemDataMonsterCard Give(int rarity, int set, int type)
    {
        // The id is put together from the three numbers: rarity 3, set 1 and type 2 give 73012.
        Cards.AddItem(70000 + rarity * 1000 + set * 10 + type);
        // Must be read right after adding, because the next card added replaces it.
        return Cards.GetPlayerMonsterCard(Cards.LastPublishedCid)!;
    }

    /// <summary>Wears the card in a saved loadout only.</summary>
    static void Reserve(ItemDataMonsterCard card)
    {
        // The preset stores what is worn at that moment, so the card is put on, saved and taken
        // off again. Whatever was in the first slot before is lost.
        Cards.EquipItem(card.Cid, 0);
        Player.DungeonPreset.SaveDefaultPreset(1, "Saved");
        Cards.UnEquipItem(0);
        Assert.True(card.IsReserved);
    }

    static CardCollector Enter(GameRun game)
    {
        game.Enter();
        eContentUnlockKey[] keys = [eContentUnlockKey.TAB_HERO, eContentUnlockKey.SUMMON, eContentUnlockKey.MONSTERCARD, eContentUnlockKey.SUMMON_MONSTERCARD];
        foreach (var key in keys) Player.ContentUnlock.AddUnlocked(key.ToString());
        // The keys were written straight into the data, so the conditions are checked again before
        // the screens are used.
        ContentUnlockSystem.CheckCondition(false);
        return new CardCollector(game);
    }

    void PlayCards(Action<GameRun, CardCollector> play) => Run(game => play(game, Enter(game)));
}
