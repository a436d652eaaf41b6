/*
 * Checks that saved entries whose rows are missing from the game data are kept, do no harm and
 * work again once the rows are back. OwnAndWear gives the player entries in many records, and
 * Impoverish then removes the rows they rest on. The two belong together: an entry added to the
 * first shows nothing new here unless the second takes its row away. TestPlayer.Load accepts a
 * callback that edits the game data, which is how a test switches between rich and poor data.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Relics;
using Thornvale.GameData.Tables;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;
using static Thornvale.Game.Tests.Data.Player.SmallProgressData;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>Saved entries must survive even if the current game data lacks their rows.</summary>
public class UnknownEntryTests : GameTest
{
    [Fact]
    public void A_save_from_richer_game_data_is_played_and_loses_nothing()
    {
        // A set clock keeps values taken from the time from differing between the saves that are
        // compared below.
        Loop.Clock = new TestClock("2024-06-12 12:00:00");
        OwnAndWear(TestPlayer.New());
        Assert.True(PDManager.InitSystems());
        TestPlayer.Save();
        // A copy is needed because the later saves write to the same Documents.
        var rich = new Dictionary<eUserData, string>(TestPlayer.Server.Documents);

        TestPlayer.Load(Impoverish);
        Assert.True(PDManager.InitSystems());
        // The systems have to run on the poor data too, as a loss could come from them and not
        // just from loading.
        Assert.False(AutoEquipSystem.AutoEquipArmor(true, out _));
        TestPlayer.Save();

        // Nothing is removed this time, so the rows are back. The documents must then equal the
        // first ones text for text, which also covers the order of entries and the equipment worn.
        TestPlayer.Load(data => { });
        TestPlayer.Save();
        Assert.All(rich, document => Assert.Equal(document.Value, TestPlayer.Server.Documents[document.Key]));
    }

    [Fact]
    public void A_buff_and_a_timer_of_unknown_kinds_are_left_alone()
    {
        TestPlayer.New();
        // Kind 9 stands before three known ones, so code that goes by position or stops at the
        // first unknown entry would show up.
        TestPlayer.Server.Put(eUserData.Profile, """
            {"CloverBuffs":[{"BuffType":9,"Level":4},{"BuffType":1,"Level":1},{"BuffType":2,"Level":1},{"BuffType":3,"Level":1}]}
            """);
        TestPlayer.Server.Put(eUserData.Periodic, """{"PeriodicItems":[{"GroupKey":"MOON","AutoRemove":1}]}""");
        var player = TestPlayer.Load();

        Assert.True(PDManager.InitSystems());
        // The tick gives the timers a chance to run out or be removed, and MOON has to survive it.
        TimeManager.OnTick.Raise();

        Assert.Equal(new CloverBuffData { BuffType = 9, Level = 4 }, player.Profile.CloverBuffs[0]);
        Assert.Contains(player.Periodic.PeriodicItems, timer => timer.GroupKey == "MOON");
        // The unknown buff must not pass for a running one: the speed is off until CallAD starts a
        // known buff.
        Assert.False(player.Profile.IsActiveTimeSpeed());
        CloverBuffSystem.CallAD(eCloverBuffType.GOLD_GAIN_RATE_UP);
        Assert.True(player.Profile.IsActiveTimeSpeed());
    }

    [Fact]
    public void Entries_without_a_row_do_not_disturb_the_others()
    {
        var player = TestPlayer.New();
        OwnAndWear(player);
        player.Dispatch.Exp = 100;
        // The same amounts go into every temple, so the totals at the end show how many temples
        // were counted.
        foreach (var temple in player.Dispatch.Dispatches) (temple.StoredFame, temple.StoredGiftPoint) = (5, 7);
        foreach (int weapon in new[] { Rapier, Hammer }) player.Dream.Weapon.Items.Add(new ItemDataWeapon(weapon, 1) { SmeltLevel = 1 });
        player.Souvenir.Items.Add(new ItemDataSouvenir(0));
        TestPlayer.Save();
        player = TestPlayer.Load(static data =>
        {
            // Impoverish runs first, and the two point rows are added to what it leaves.
            Impoverish(data);
            AddItem(data, (int)ePointType.DISPATCH_EXP, eItemMainType.POINT);
            AddItem(data, (int)ePointType.DISPATCH_GIFT, eItemMainType.POINT);
        });

        New().Add<RedDotManager>().UpdateRedDotData();
        DreamSystem.SolveSmeltIssue();
        // The rapier is reset to smelt level 0 and its 5 stones are paid back. The hammer has no
        // row any more, so it keeps its level and pays nothing.
        Assert.Equal((5L, 0, 1), (player.Currency.GetAmount(eCurrencyType.SMELT_STONE), player.Dream.Weapon.Items[0].SmeltLevel, player.Dream.Weapon.Items[1].SmeltLevel));
        Assert.Single(New().Add<RelicInventoryView>().GetDataListByType());
        // Temple has lost its row and is passed over, although its stored amounts were saved as
        // well.
        Assert.Equal(1, DispatchSystem.CountClaimable());
        DispatchSystem.CompleteAllDispatches();
        // 7 gift points are the store of a single temple; 14 would mean that the one without a row
        // had been paid out too.
        Assert.Equal((0, 7), (DispatchSystem.CountClaimable(), player.Dispatch.StoredGiftPoint));
    }

    static void OwnAndWear(PlayerData player)
    {
        // Items must be owned before they can be worn, so this comes before the equipping below.
        foreach (int id in new[] { Hammer, Ring, NextPet, HammerCostume, Relic, FinestCard }) ItemSystem.AddItem(id, 3, "test", "test");
        player.Guardian.UnlockGuardian(IceDragon);
        // The results are asserted, because a refused item would leave nothing to lose and the
        // tests would pass without checking it.
        Assert.True(player.Weapon.EquipItem(Hammer, 0) && player.Armor.EquipItem(Ring) && player.Pet.EquipItem(NextPet, 1));
        Assert.True(player.Costume.EquipItem(HammerCostume) && player.Guardian.EquipGuardian(IceDragon));
        // A card is worn by the Cid of the owned piece, not by the id of its row.
        Assert.True(player.MonsterCard.EquipItem(player.MonsterCard.Items[0].Cid, 0));
        player.Relic.EquipRelic(1, Relic);
        // Levels are set directly here, without materials or payment, as the tests need just a
        // value that differs from a new player's.
        player.Souvenir.DicItems[Souvenir].Level = player.Album.DicItems[Album].Level = 1;
        player.FoxOrb.DicItems[Orb].Level = player.Train.GetTrain(0, eStat.critical_rate)!.Level = 2;
        player.Dispatch.DicItems[Temple].SetCostume(HammerCostume);
        player.Meditation.AddTrained(SpecCall.GetMeditationTree(Meditation)!);
        player.Quest.RepeatedQuests[0].SetCount(7);
        player.BossRaidShop.ShopDatas[0].PurchaseCount = 2;
    }

    /// <summary>
    /// Takes away the rows behind what OwnAndWear sets up. Where an entry rests on several tables,
    /// as a pet or a costume does, its row has to go from each of them. Other rows stay, except in
    /// the album and meditation tables, so that known and unknown entries stand side by side.
    /// </summary>
    static void Impoverish(InnerDatas data)
    {
        data.SpecItem.RemoveAll(row => row.id is Hammer or Ring or NextPet or HammerCostume or Relic or FinestCard or Souvenir);
        data.SpecPet.RemoveAll(row => row.item_id == NextPet);
        data.SpecCostume.RemoveAll(row => row.item_id == HammerCostume);
        data.SpecRelic.RemoveAll(row => row.id == Relic);
        data.SpecMonsterCard.RemoveAll(row => row.id == FinestCard);
        data.SpecSouvenir.RemoveAll(row => row.id == Souvenir);
        data.SpecGuardianSkill.RemoveAll(row => row.id == IceDragon);
        data.SpecFoxOrb.RemoveAll(row => row.id == Orb);
        data.SpecTrain.RemoveAll(row => row.stat_type == eStat.critical_rate);
        data.SpecDispatch.RemoveAll(row => row.id == Temple);
        data.SpecQuest.RemoveAll(row => row.id == Repeated);
        data.SpecSummonInfo.RemoveAll(row => row.type == eSummonType.PET);
        // The first row matches ShopDatas[0], whose purchase count OwnAndWear sets.
        data.SpecBossRaidShop.RemoveAt(0);
        data.SpecAlbum.Clear();
        data.SpecMeditationTree.Clear();
    }
}
