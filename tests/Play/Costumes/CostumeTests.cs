/*
 * Plays the costume screens: drawing, the reveal and its result, the wardrobe, the selection popup
 * and the guide's missions. PlayOutfit runs a test with a game and an outfitter who presses and
 * watches; PlayAndRestart also takes a function that names the values which must survive a
 * restart. Costumes are granted directly or drawn, then the tests compare the texts on screen with
 * the data in Wardrobe. Reveal and Result tell which stage of a draw is showing.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Growth;

namespace Thornvale.Play.Tests.Costumes;

public sealed class CostumeTests : OutfitTest
{
    /// <summary>
    /// The screens show these as Frost Fencer, Spark Page, Phoenix Prince and Village Smith. The
    /// tests rely on Prince being the one top costume among the first three, and on Smith wielding
    /// a hammer.
    /// </summary>
    const int Fencer = 54101, Page = 54102, Prince = 56101, Smith = 54202;

    static PlayerCostume Wardrobe => Player.Costume;
    /// <summary>
    /// Looked up afresh at each use and null while the popup is closed, so the tests use it both to
    /// wait for the popup and to check that it has gone.
    /// </summary>
    static PopupSummonCostumeProduction? Reveal => PopupManager.GetOpened<PopupSummonCostumeProduction>();
    static PopupSummonCostumeResult? Result => PopupManager.GetOpened<PopupSummonCostumeResult>();

    [Fact]
    public void The_first_draw_cannot_be_skipped_and_counts_towards_five() => PlayOutfit((game, outfitter) =>
    {
        Hold(game, eCurrencyType.COSTUME_SUMMON_TICKET, 1);
        OpenPage(game);
        outfitter.Press("Costumes");
        game.Mouse.Tap("Summon x1");
        game.Until(static () => Reveal is not null, "the reveal");
        game.Play(8);
        outfitter.Press("btnNext");
        game.Play(4);
        // Back is tried in the middle of the reveal and must neither offer a skip nor jump to the
        // result; WatchReveal then plays the rest through.
        game.Mouse.Back();
        Assert.Equal((null, null), (game.Mouse.Find("goSkip"), game.Mouse.Find("goResultRoot")));

        var drawn = Assert.Single(outfitter.WatchReveal());
        Assert.Equal((true, "1/5", 0), (Wardrobe.IsUnlock(drawn.Id), Text("txtFirstFiveTimes"), Held(eCurrencyType.COSTUME_SUMMON_TICKET)));
        outfitter.Press("btnContinue");
        Assert.Null(Result);
    });

    [Fact]
    public void Skipping_presents_only_new_top_costumes_and_the_result_shows_each_break() => PlayOutfit((game, outfitter) =>
    {
        List<RewardData> rewards = [];
        // Two copies each of Page and Fencer give both a break from level 1 to 2, while Prince
        // comes once and has none. The result lists all five rewards, duplicates included.
        foreach (int id in new[] { Page, Prince, Fencer, Fencer, Page }) ItemSystem.AddItem(id, 1, "", "", rewards);
        _ = PopupSummonCostumeProduction.Present(rewards, [Page, Prince, Fencer], isNormal: false);
        outfitter.Press("goSkip");
        Assert.Equal((null, null), (Result, game.Mouse.Find("btnAdmired")));
        // Back must not dismiss the new top costume; only btnAdmired leads on to the result.
        game.Mouse.Back();
        Assert.Equal("Phoenix Prince", Text("txtCostumeName"));
        outfitter.Press("btnAdmired");
        Assert.Equal((null, 5), (Reveal, Texts("txtLevelCur").Count));

        foreach (string broken in new[] { "Spark Page", "Frost Fencer" })
        {
            game.Mouse.Back();
            Assert.Equal((broken, "1", "2", 1), (Text("txtCostumeName"), Text("txtPrevBreakLevel"), Text("txtCurrBreakLevel"), PopupManager.StackCount));
            Assert.NotEqual(Text("txtSkillPrevDesc"), Text("txtSkillCurrDesc"));
            Assert.Equal(["Damage with a rapier in hand +5%", "Damage with a rapier in hand +5.5%"], [Text("txtEffect", "passivePrev"), Text("txtEffect", "passiveCurr")]);
        }
        string secondLevel = Text("txtSkillCurrDesc");
        game.Mouse.Back();
        Assert.Null(Result);

        // Nine more copies let Fencer break again. Page and Prince have none to spare, so the
        // first Back goes straight to Fencer, whose previous text must be that of level 2, where
        // the last break ended.
        Wardrobe.GetCostumeData(Fencer)!.Increase(9);
        PopupManager.Show<PopupSummonCostumeResult>()!.AutoBreakAndSetBreakDic(rewards[..3], isNormal: false);
        Assert.Equal(3, Texts("txtLevelCur").Count);
        game.Mouse.Back();
        Assert.Equal(secondLevel, Text("txtSkillPrevDesc"));
    });

    [Fact]
    public void A_costume_is_worn_levelled_and_transcended_as_the_wardrobe_says() => PlayAndRestart((game, outfitter) =>
    {
        var costume = Wardrobe.GetCostumeData(Fencer)!;
        // Unlocks the costume and leaves spare copies, which opening the wardrobe turns into
        // breaks up to level 3 or more.
        costume.Increase(4);
        int stone = (int)ItemSystem.GetAttributeStoneTypeByAttributeType((eAttributeType)costume.SpecCostume.attribute);
        Set(stone, 100);
        outfitter.OpenWardrobe();
        Assert.True(costume.BreakLevel >= 3);
        // Page is not owned, so tapping its equip button must leave nobody worn.
        outfitter.Select(Wardrobe.GetCostumeData(Page)!);
        game.Mouse.Tap("goEquipButton");
        Assert.Null(Wardrobe.CurUsed);

        outfitter.Select(costume);
        // Holding the button repeats the purchase: 70 of the 100 stones go into reaching level 3.
        game.Mouse.Hold("btnLevelUp", 2);
        Assert.Equal((3, 30), (costume.Level, ItemSystem.GetAmount(stone)));
        // Watch has to be called before the costume is put on. It returns a check that is called
        // afterwards with the text on screen, so the change in the effect can be compared with
        // what the player reads.
        var (worn, passive) = (Watch(eHeroEffect.ATK_POWER_RATE_UP), Watch(eHeroEffect.RAPIER_POWER_RATE));
        outfitter.Press("goEquipButton");
        worn(Text("txtEquipDescription"));
        passive(Text("txtEffect", "skillView"));
        Assert.Same(costume, InGameManager.Hero!.Module<HeroCostumeModule>()!.CurSelected!.BindedItem);

        outfitter.Press("btnTranscendence");
        Assert.NotNull(game.Mouse.Find("sView/goReqBreakLevel"));
        var transcended = Watch(eHeroEffect.ATK_POWER_RATE_UP);
        outfitter.Press("sView/goLevelUpBtnOn");
        game.Mouse.Tap("sView/goLevelUpBtnOn");
        transcended("Attack " + Text("txtValueDesc_Select"));
    }, static () => (Wardrobe.CurUsed!.Id, Wardrobe.CurUsed.Level, Wardrobe.CurUsed.BreakLevel, Wardrobe.GetCurrTranscendenceLevel(4)));

    [Fact]
    public void The_costume_asked_for_is_shown_under_either_filter() => PlayOutfit((game, outfitter) =>
    {
        var popup = PopupManager.Show<PopupCostume>()!;
        popup.SelectItem(Wardrobe.GetCostumeData(Smith)!);
        Assert.Equal(("Village Smith", eWeaponType.HAMMER), (Text("txtName", "costumeView"), popup.CostumeInvenView.FirstCostume!.WeaponType));

        // Under the other filter the popup must still show the costume asked for. Going back to
        // filter 0 finds the hammers in front again, as Smith had left them.
        popup.SelectType(1);
        popup.SelectItem(Wardrobe.GetCostumeData(Page)!);
        Assert.Equal(("Spark Page", 12), (Text("txtName", "costumeView"), popup.CostumeInvenView.TrCellRoot.GetAllBelow<CellItemView>().Count));
        popup.SelectType(0);
        Assert.Equal(eWeaponType.HAMMER, popup.CostumeInvenView.FirstCostume!.WeaponType);
    });

    [Fact]
    public void A_chosen_costume_is_granted_once_and_only_in_select_mode() => PlayAndRestart((game, outfitter) =>
    {
        int completions = 0;
        var popup = PopupManager.Show<PopupCostumeSelect>()!;
        popup.SetViewMode(true);
        // In view mode the popup offers no choice, so the button must be missing; the same popup
        // is then switched to selecting.
        game.Play(.5);
        Assert.Null(game.Mouse.Find("goSelectOn"));

        popup.SetViewMode(false);
        popup.SetOnComplete(() => completions++);
        var cell = popup.Object.GetAllBelow<CellItemView>()[2];
        game.Mouse.Tap(cell.Object);
        game.Mouse.Tap("goSelectOn");
        // Exactly one costume is revealed and the callback has run once. After the restart, Single
        // fails if none or more than one costume is unlocked.
        Assert.Equal((cell.BindedData!.Id, 1), (Assert.Single(outfitter.WatchReveal()).Id, completions));
    }, static () => Wardrobe.Items.Single(static costume => costume.Unlocked).Id);

    [Theory, InlineData(50, Smith), InlineData(50, Page), InlineData(66, Smith)]
    public void The_guide_points_at_whichever_costume_the_player_has(int mission, int id) => PlayOutfit((game, _) =>
    {
        var costume = Wardrobe.GetCostumeData(id)!;
        costume.Increase(1);
        // Stones of the costume's own attribute are provided so that the guide can lead through to
        // the end of a mission that spends them.
        Set((int)ItemSystem.GetAttributeStoneTypeByAttributeType((eAttributeType)costume.SpecCostume.attribute), 100);
        FastForward.GoToMission(mission);
        game.Play(1);
        new Player(game).FollowGuide();
        Assert.True(Player.GuideMission.Done);
    });
}
