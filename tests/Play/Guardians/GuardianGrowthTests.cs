/*
 * Plays the guardian feature in a running game: waking the first guardian, levelling it, rolling
 * blessings and calling it into battle. Each test hands its script to PlayAndRestart or
 * PlayOutfit, which passes in the game and an outfitter that presses the controls. Currency is set
 * beforehand, so that the amounts left over can be checked. Phoenix and Summon look their objects
 * up anew at every use and so follow the current player data and hero. Awaken goes past the
 * screens for tests that begin with a guardian in use.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Growth;

namespace Thornvale.Play.Tests.Guardians;

public sealed class GuardianGrowthTests : OutfitTest
{
    const int Elixir = (int)eCurrencyType.ELIXIR_PHOENIX, Feather = (int)eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX;

    static GuardianData Phoenix => Player.Guardian.Guardians[0];
    /// <summary>
    /// Throws while there is no hero, guardian module or skill, so read it only after Awaken has
    /// equipped the phoenix.
    /// </summary>
    static GuardianSkillBase Summon => InGameManager.Hero!.Module<HeroGuardianModule>()!.GuardianSkill!;

    [Fact]
    public void The_phoenix_is_awakened_equipped_levelled_and_blessed_for_good() => PlayAndRestart((game, outfitter) =>
    {
        Set(Feather, 50);
        Set(Elixir, 10);
        outfitter.OpenGuardians();
        outfitter.Press("goButtonAwake");
        Assert.Null(game.Mouse.Find("goButtonEquip"));
        outfitter.Press("goButtonEquip");

        string weaker = Text("txtSkillDesc");
        outfitter.Press("goButtonLevelUp");
        game.Mouse.Tap("goButtonLevelUp");
        // Of 50 feathers 20 are left, so awakening and levelling took 30 together.
        Assert.Equal(("02", 20), (Text("txtLevel", "goUlockedRoot"), ItemSystem.GetAmount(Feather)));
        Assert.NotEqual(weaker, Text("txtSkillDesc"));

        outfitter.Press("goButtonBlessing");
        outfitter.Press("listCell/goOn");
        Assert.False(Phoenix.Blesses[0].Locked);
        // Which effect the blessing brings is not known beforehand, so a watcher is made for each
        // effect of grade 1 before the press. The matching one then gets the text on screen; an
        // effect outside grade 1 would fail the lookup.
        var gains = SpecCall.GetGuardianBlessByGrade(1).Select(static row => row.effect_key).Distinct().ToDictionary(static key => key, Watch);
        outfitter.Press("btnBless");
        gains[Phoenix.Blesses[0].EffectType](Text("txtDesc", "goOn"));
        AwaitSaves(game);
        // The closing tuple reads -1 for an unlocked slot, so the blessing's value counts there
        // only if this press has locked it.
        outfitter.Press("listCell/goOn");
    }, static () => (Player.Guardian.EquippedId, Phoenix.Level, Phoenix.Blesses[0].Locked ? Phoenix.Blesses[0].Value : -1));

    [Fact]
    public void A_guardian_whose_condition_is_not_met_sleeps_on() => PlayOutfit((game, outfitter) =>
    {
        outfitter.OpenGuardians();
        game.Mouse.Tap(game.Mouse.FindAll("listCellGuardian").ElementAt(1));
        game.Mouse.Tap("goButtonAwake");
        Assert.Equal(("Opens after stage 14-10", false), (Text("txtLockCondition"), Player.Guardian.Guardians[1].Unlocked));
    });

    [Fact]
    public void A_fine_blessing_ends_the_hold_and_is_replaced_only_after_a_confirmation_that_saves() => PlayOutfit((game, outfitter) =>
    {
        Awaken(level: 70);
        Set(Elixir, 1_000_000);
        outfitter.OpenGuardians();
        outfitter.Press("goButtonBlessing");
        // Stops at the first blessing of grade 5 or more. If 20 holds bring none, First below
        // throws.
        for (int holds = 0; holds < 20 && !Phoenix.Blesses.Any(static slot => slot.Grade >= 5); holds++) game.Mouse.Hold("btnBless", 10);
        var fine = Phoenix.Blesses.First(static slot => slot.Grade >= 5);
        long held = ItemSystem.GetAmount(Elixir);

        // Releasing the button counts as one more click.
        outfitter.Press("btnKeepBlessing");
        Assert.Equal((true, held), (fine.Grade >= 5, ItemSystem.GetAmount(Elixir)));

        // Taps the slot after the fine one, wrapping at five: Idx 4 gives 0. The fine blessing
        // itself stays at stake.
        game.Mouse.Tap(game.Mouse.FindAll("listCell/goOn").ElementAt((fine.Idx + 1) % 5));
        outfitter.Press("btnBless");
        // Counting starts after the first press, so the one save expected below belongs to the
        // confirmation.
        var saves = CountSaves(game);
        outfitter.Press("btnBlessAnyway");
        AwaitSaves(game);
        Assert.Equal((held - 15, 1), (ItemSystem.GetAmount(Elixir), saves.Of(eUserData.Guardian)));
    });

    [Fact]
    public void The_guardian_comes_at_a_tap_and_afterwards_by_itself() => PlayOutfit((game, _) =>
    {
        Awaken(level: 1);
        Time.Scale = 1;
        game.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE && Summon.CanSkillUse(), "a full gauge and a target");
        game.Mouse.Tap("guardianButton/imgGuardian");
        game.Until(static () => Summon.Pending, "the phoenix", seconds: 3);
        game.Until(static () => !Summon.Pending, "its leaving");
        game.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE, "the next fight, which shows the controls");

        game.Mouse.Tap(game.Mouse.ControlsIn(game.Loop.Scene.Root.GetBelow<ButtonAutoGuardian>()!.Object).First());
        // Filling the gauge by hand spares the wait for it. No tap follows, so the phoenix has to
        // come through the automatic mode.
        InGameManager.Hero!.Module<HeroGuardianModule>()!.AddGuardianGauge(100);
        game.Until(static () => Summon.Pending, "the phoenix by itself");
    });

    /// <summary>
    /// Works on the player data directly, unlocking before equipping. Levels are added one by one,
    /// and a guardian already at the level or above it keeps its own.
    /// </summary>
    static void Awaken(int level)
    {
        Player.Guardian.UnlockGuardian(Phoenix.Id);
        Player.Guardian.EquipGuardian(Phoenix.Id);
        while (Phoenix.Level < level) Phoenix.AddLevel();
    }
}
