/*
 * Checks that skills and orbs grow as their panels say and keep their growth after a crash. Tests
 * built on PlayAndRestart also name the facts that must be the same in the next run, together with
 * the hero's power. The orb tier test uses PlayOutfit and so ends without a restart.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Play.Tests.Growth;

public sealed class SkillAndOrbTests : OutfitTest
{
    const int Scroll = (int)eCurrencyType.SKILL_SCROLL_ALL, Drop = (int)eCurrencyType.FOX_ORB_STONE;

    static int ResetPrice => SpecCall.Option(eOption.SKILL_SCROLL_RESET_GEM_AMOUNT);
    static SkillData Flurry => Player.Skill.GetSkillsByWeaponType((int)eWeaponType.RAPIER)[0];
    static PlayerFoxOrb Orbs => Player.FoxOrb;

    [Fact]
    public void A_held_button_raises_a_skill_while_the_scrolls_last_and_each_level_earns_mastery() => PlayAndRestart((game, outfitter) =>
    {
        // Three levels cost 24 scrolls together; the one left over ends the raise although the
        // button is still held. Each level gained gives one mastery point.
        Set(Scroll, 25);
        outfitter.OpenView(eGrowthViewType.SKILL);
        game.Mouse.Hold("btnSkillLevelUp", 3);
        Assert.Equal((4, 1, "3"), (Flurry.Level, ItemSystem.GetAmount(Scroll), Text("txtMasteryPoint")));

        outfitter.Press("btnSkillDetail");
        // Exactly one slot may be marked as current, or Single fails.
        var reached = game.Loop.Scene.Root.GetAllBelow<CellSkillDetailSlot>().Single(static slot => slot.Object.FindBelow("goCurrent")!.IsActive);
        Assert.Equal(["Lv.4", "Damage +9%"], reached.Object.GetAllBelow<Label>().Select(static label => label.Text));
        Assert.Equal(.09, Flurry.GetEffectValueRate(eSkillLevelEffect.ATK_POWER_RATE_UP), 6);
    }, static () => (Flurry.Level, Player.Mastery.GetPoint((int)eWeaponType.RAPIER)));

    [Fact]
    public void A_reset_returns_the_scrolls_for_gems_and_is_refused_without_either() => PlayAndRestart((game, outfitter) =>
    {
        Set(Scroll, 6);
        // One gem short: the press on btnReset must change nothing, so level 2 and the 6 scrolls
        // to return still show.
        Hold(game, eCurrencyType.GEM, ResetPrice - 1);
        outfitter.OpenView(eGrowthViewType.SKILL);
        outfitter.Press("btnSkillLevelUp");
        outfitter.Press("btnResetSkill");
        game.Mouse.Tap("btnReset");
        Assert.Equal((2, "6"), (Flurry.Level, Text("txtScrollToReturn")));

        // One gem over the price, so exactly 1 must remain. The 6 scrolls spent on level 2 come
        // back.
        Hold(game, eCurrencyType.GEM, ResetPrice + 1);
        outfitter.Press("btnReset");
        Assert.Equal((1, 6, 1, "0"), (Flurry.Level, ItemSystem.GetAmount(Scroll), Held(eCurrencyType.GEM), Text("txtMasteryPoint")));

        // The gems would now suffice, but at level 1 there is nothing to reset, so none may be
        // taken.
        Hold(game, eCurrencyType.GEM, ResetPrice);
        outfitter.Press("btnResetSkill");
        game.Mouse.Tap("btnReset");
        Assert.Equal(ResetPrice, Held(eCurrencyType.GEM));
    }, static () => (Flurry.Level, ItemSystem.GetAmount(Scroll), Player.Skill.ResetCount, Player.Mastery.ResetCount));

    [Fact]
    public void An_orb_grows_as_its_panel_says_up_to_its_highest_level() => PlayAndRestart((game, outfitter) =>
    {
        Set(Drop, 1000);
        outfitter.OpenView(eGrowthViewType.FOX_ORB);
        outfitter.Press("listCell");
        // The orb already gives 0.4% and sources multiply, so dividing by 1.004 takes its share
        // out. Measured against this, the grown orb must give the 1.04 that its text promises.
        double withoutOrb = (1 + HeroEffectSystem.ValueRate(eHeroEffect.ATK_POWER_RATE_UP)) / 1.004;
        game.Mouse.Hold("goUpgrade", 4);
        Assert.Equal(("Attack +4%", 730), (Text("txtDescLabel"), ItemSystem.GetAmount(Drop)));
        Assert.Equal(1.04, (1 + HeroEffectSystem.ValueRate(eHeroEffect.ATK_POWER_RATE_UP)) / withoutOrb, 3);
        Assert.Null(game.Mouse.Find("goUpgrade"));
        // A second press on the chosen cell closes its panel.
        outfitter.Press("listCell");
        Assert.Null(game.Mouse.Find("infoView"));
    }, static () => Orbs.FoxOrbs[0].Level);

    [Fact]
    public void A_reserved_tier_is_celebrated_once_and_its_slots_sum_both_orbs() => PlayOutfit((game, outfitter) =>
    {
        var tail = Orbs.GetNextOrb()!;
        tail.SetUnlock();
        // The tier was unlocked directly, so its celebration is reserved by hand; it comes when
        // the page is opened.
        LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.ReserveFoxOrbReward(tail);
        outfitter.Press("Growth");
        Assert.Equal("Attack +5%", Text("txtStat"));
        outfitter.Press("btnContinue");
        game.Play(1);
        outfitter.CloseAll();

        // Opened again, the page must show itself and not the celebration.
        outfitter.Press("Growth");
        Assert.True(game.Mouse.Find("btnEvolve")!.IsGrey());
        outfitter.Press("listCell");
        // The first orb's 0.4% is part of the 1.2%, which leaves 0.8% for the new one.
        Assert.Equal(("Attack +1.2%", "Highest level 20", true), (Text("txtDescLabel"), Text("txtMaxLevel"), Shows("Second moon")));
    });
}
