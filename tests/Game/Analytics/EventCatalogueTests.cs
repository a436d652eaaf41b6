/*
 * Checks the text of analytics events as PhoneServices records them. The constructor creates the
 * recorder and a player on the real tables; the tests then set a service user id, send events
 * through LogManager and compare what Take returns. Take also empties the record, so each
 * comparison sees only the events sent since the last one.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Tests.Services;

namespace Thornvale.Game.Tests.Analytics;

/// <summary>Reads the events where the phones' service receives them, which is without the fixed user values.</summary>
public sealed class EventCatalogueTests : GameTest
{
    readonly PhoneServices phone;
    readonly PlayerData player;

    public EventCatalogueTests() => (phone, player) = (new PhoneServices(), TestPlayer.NewOnRealData());

    [Fact]
    public void Events_list_their_values_skip_what_is_empty_and_never_throw()
    {
        // Before a service user id is set, an event is dropped, not kept for later.
        LogManager.SKILL_RESET(1);
        Assert.Empty(phone.Take());
        LogManager.SetServiceUserID(7);

        var (weapon, armor) = (player.Weapon.All.First(), player.Armor.All.First());
        var none = new Dictionary<int, int>();
        player.Trait.TaritIds.Clear();
        // The zeros must be skipped: this list is expected as ";5;7" in the trait event below.
        player.Trait.TaritIds.Add([0, 5, 0, 7]);
        (Action Send, string[] Events)[] cases =
        [
            (static () => LogManager.HARD_CURRENCY_SPENT(eCurrencyType.GEM, 5, "none", ""), []),
            (() => LogManager.WEAPON_EARNED(none, "a", "b"), []),
            (() => LogManager.COSTUME_EARNED(none, "a", "b"), ["COSTUME_EARNED amount= at=a at_detail=b type="]),
            (static () => LogManager.IN_APP_PURCHASE("o", "p", 1234.5f, "a", "b"), ["IN_APP_PURCHASE order_id=o id=p price=1,234.50 at=a at_detail=b"]),
            (static () => LogManager.INITIAL_LAUNCH_FUNNEL(39),
                [$"INITIAL_LAUNCH_FUNNEL step=39 Guide Quest_33 Finished count=0 frame={MathF.Ceiling(TimeManager.FrameCounter)}"]),
            (static () => LogManager.IDLE_CURRENCY_EARNED([new((int)eCurrencyType.GOLD, 10), new((int)eCurrencyType.GEM, 3)], isAd: false),
                ["IDLE_CURRENCY_EARNED amount=10;3 type=GOLD;GEM ad_view=No"]),
            (() => LogManager.EQUIPMENT_MERGE([armor, weapon], new Dictionary<int, int> { [weapon.Id] = 3 }, "auto"),
            [
                $"EQUIPMENT_MERGE amount=3;3 type=WEAPON id={weapon.Id};{weapon.Id} level={weapon.Level};{weapon.Level} at=auto",
                $"EQUIPMENT_MERGE amount=0 type=ARMOR id={armor.Id} level={armor.Level} at=auto",
            ]),
            (() => LogManager.EQUIPMENT_SMELT([weapon], none, "a"), [$"EQUIPMENT_LEVEL_UP amount=0 type=WEAPON id={weapon.Id} smelt_level=0 at=a"]),
            (static () => LogManager.TRAIT_POINT_NOT_MATCH(1, 2), ["TRAIT_POINT_RESET level=1 trait_point=0 trait_ids=;5;7 target_point=1 total_point=2"]),
            (static () => LogManager.GUARDIAN_BLESS(["only one"], 1, 1), ["APPEVENT_CRASH name=GUARDIAN_BLESS"]),
        ];
        // An empty dictionary suppresses WEAPON_EARNED but not COSTUME_EARNED, which goes out with
        // empty fields. A merge sends one event for each equipment type, with amount 0 for an item
        // that the counts lack. The blessing gets too few names and must end as APPEVENT_CRASH
        // instead of an exception here. The launch case reads its frame number while the list is
        // built, so the counter must not move before the sends.
        foreach (var (send, events) in cases)
        {
            send();
            Assert.Equal(events, phone.Take());
        }
    }

    [Fact]
    public void A_failed_step_reaches_the_crash_log_and_not_its_caller()
    {
        LogManager.SetServiceUserID(7);
        // The exception must stop inside RunCrashLogged; if it escaped, the test would end here.
        // Its message alone goes to the phone's crash log, and an error is logged as well.
        LogManager.RunCrashLogged(static () => throw new InvalidOperationException("No such drop."));

        ExpectError("A step failed");
        Assert.Equal(["No such drop."], phone.CrashLog);
    }

    [Fact]
    public void The_hourly_state_starts_with_the_equipment_and_the_dream_theme_keeps_the_accounts_values()
    {
        LogManager.SetServiceUserID(7);
        player.Purchase.AddTotalPurchasePrice(1234.5f);
        LogManager.STATE_INFO();
        Assert.Matches(@"^STATE_INFO equip_weapon1=C_\d+_\d+ .* count_pet= .* monster_card_sets=0(;0)+ .* push_alarm_check=True$", Assert.Single(phone.Take()));

        PDManager.MakeDreamData(needReset: true);
        PDManager.Theme = eGameTheme.DREAM;
        // Discards whatever the change of theme sent, so that the next Take shows only the two
        // calls below.
        phone.Take();
        LogManager.STATE_INFO();
        LogManager.SKILL_RESET(1);
        // STATE_INFO sends nothing in the dream theme, while SKILL_RESET still does. PAY_AMOUNT
        // keeps the 1,234.50 recorded before the change.
        Assert.Equal(["SKILL_RESET amount=1"], phone.Take());
        Assert.Equal(("DREAM", "1,234.50"), (MerrowEvent.DictCustomFixedValue["theme"], MerrowEvent.DictCustomFixedValue["PAY_AMOUNT"]));
    }
}
