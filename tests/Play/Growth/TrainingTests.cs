/*
 * Checks the training of the hero's stats: prices, held presses, the message of gained power,
 * saving, the top level and unlocking. Most tests set the gold, open the page, hold the button and
 * compare level, gold and labels. The expected gain is worked out from Power before and after the
 * press.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Play.Tests.Growth;

public sealed class TrainingTests : GrowthTest
{
    const string Train = "buttonTrain", Lack = "PopupTrain_Lack_Material";

    /// <summary>
    /// Looked up at each use, so that after a restart it is the loaded record.
    /// </summary>
    static TrainData Attack => Player.Train.GetTrain(0, eStat.atk_power)!;

    [Fact]
    public void A_tap_buys_one_level_and_shows_what_it_brought() => Play((game, hand) =>
    {
        Set(Gold, 100);
        hand.Tap("Growth");
        game.Play(.5);
        double before = Power;

        hand.Tap(Train);

        Assert.Equal((1, 90), (Attack.Level, ItemSystem.GetAmount(Gold)));
        Assert.True(Power > before);
        Assert.True(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));
        Assert.NotNull(hand.Find("Slot_Training/+100"));
        Assert.NotNull(hand.Find("Slot_Training/+200"));
    });

    [Fact]
    public void A_held_button_stops_where_the_gold_ends_and_tells_the_whole_gain() => Play((game, hand) =>
    {
        // Pays for five levels at 10, 12, 14, 16 and 18. The sixth costs 20, so 19 are left, and
        // the one gold added at the end makes the button usable again.
        Set(Gold, 10 + 12 + 14 + 16 + 18 + 19);
        OpenTraining(game);
        double before = Power;
        // Another message is up before the press; the power message must still be fully opaque,
        // with an alpha of 1.
        PopupManager.ShowToast("Train attack to level 5", eToastType.GUIDE_MISSION);

        hand.Hold(Train, 1.2);

        Assert.Equal((5, 19), (Attack.Level, ItemSystem.GetAmount(Gold)));
        Assert.True(Says(Lack));
        Assert.True(Shows(Utils.GetAlphabetText(Power - before)));
        Assert.Equal(1, PopupManager.GetOpened<PopupHeroTotalPower>()!.Object.GetBelow<LaneMessage>()!.Get<Group>()!.Alpha);
        Assert.False(hand.Find(Train)!.Get<PayButton>()!.IsUsable);

        ItemSystem.AddItem(Gold, 1, "", "");
        Assert.True(hand.Find(Train)!.Get<PayButton>()!.IsUsable);
    });

    [Fact]
    public void A_change_of_weapons_during_a_press_is_no_gain() => Play((game, hand) =>
    {
        int spear = Player.Weapon.DicItems.Values.Where(static weapon => weapon.WeaponType == eWeaponType.SPEAR).MaxBy(static weapon => weapon.SpecItem.TotalRarity)!.Id;
        ItemSystem.AddItem(spear, 1, "", "");
        Assert.True(Player.Weapon.EquipItem(spear, 1));
        Set(Gold, 1_000_000_000);
        OpenTraining(game);
        // Starts a sum of the stretches between weapon changes: power is subtracted where a
        // stretch begins and added where it ends.
        double gain = -Power;

        hand.HoldUntil(hand.Find(Train)!, () =>
        {
            // Changes weapon once, from level 10 on. Returning false keeps the button held for the
            // full 1.5 seconds.
            if (Attack.Level < 10 || Player.Weapon.SelectedIdx == 1) return false;
            // Closes one stretch and opens the next around the change. If power goes from 100 to
            // 150, jumps to 400 and ends at 460, the gain is 50 + 60 = 110, not 360.
            gain += Power;
            Player.Weapon.SetSelectedIdx(1);
            gain -= Power;
            return false;
        }, 1.5);

        gain += Power;
        // Without the change having happened, the sum below would prove nothing.
        Assert.Equal(1, Player.Weapon.SelectedIdx);
        Assert.Equal(Utils.GetAlphabetText(gain), PopupManager.GetOpened<PopupHeroTotalPower>()!.Object.FindBelow("txtDiff")!.Get<Label>()!.Text);
    });

    [Fact]
    public void A_hundred_held_levels_are_saved_once_and_outlive_a_crash()
    {
        int level = 0;
        Play((game, hand) =>
        {
            Set(Gold, 1_000_000_000);
            OpenTraining(game);
            var saves = CountSaves(game);
            double before = Power;

            hand.Hold(Train, 3);
            Assert.True(Shows(Utils.GetAlphabetText(Power - before)));
            AwaitSaves(game);

            level = Attack.Level;
            // The bounds are wide because the number of levels depends on how fast a held button
            // repeats.
            Assert.InRange(level, 100, 300);
            Assert.Equal(1, saves.Of(eUserData.Train));
        });
        // A new run, in which the level must come from what was saved.
        Play((_, _) => Assert.Equal(level, Attack.Level));
    }

    [Fact]
    public void The_top_level_takes_no_gold_and_asks_for_none() => Play((game, hand) =>
    {
        Attack.Level = Attack.MaxLevel - 1;
        // The level was set directly, so the price for the last step has to be worked out again
        // before it is read.
        Attack.UpdateUpgradeCost();
        long price = Attack.UpgradeCost;
        // Enough for five levels, of which one is left to buy: four prices must remain, without a
        // message about lacking gold.
        Set(Gold, price * 5);
        OpenTraining(game);

        hand.Hold(Train, 1);

        Assert.Equal((Attack.MaxLevel, price * 4), (Attack.Level, ItemSystem.GetAmount(Gold)));
        Assert.NotNull(hand.Find("goMaxed"));
        Assert.False(Says(Lack));
    });

    [Fact]
    public void A_closed_training_tells_its_condition_and_opens_before_the_eyes() => Play((game, hand) =>
    {
        OpenTraining(game);
        var row = SpecCall.GetContentUnlock(eContentUnlockKey.TRAIN_CRITTICAL_RATE)!;
        var cell = Loop.Current.Scene.Root.GetAllBelow<CellTrainView>().Single(static cell => cell.Data.StatType == eStat.critical_rate);
        Assert.True(Shows(ContentUnlockSystem.GetConditionDesc(row)));
        Assert.False(cell.Object.FindBelow(Train)!.IsActive);

        // Puts the guide mission at the value that the condition asks for. The open cell must then
        // show its button at once, without a frame played in between.
        Player.GuideMission.Id = row.value;
        ContentUnlockSystem.CheckCondition(true);

        Assert.True(cell.Object.FindBelow(Train)!.IsActive);
    });

    static void OpenTraining(GameRun game)
    {
        game.Mouse.Tap("Growth");
        game.Play(.5);
    }
}
