/*
 * Plays the dungeons that are fought with a preset of equipment, by pressing the game's own
 * controls and reading its static state afterwards. A test starts a game with Run, gets an
 * Adventurer from Begin, enters a dungeon through it and only then sets the strengths with
 * Sandbox.MatchStage or Strengthen, because these apply to the running battle. Tests with a second
 * Run carry their expected values over in locals and check what outlives a restart. The last test
 * skips the screens, switches modes directly and compares the counts of components, effects and
 * bytes after two tours.
 */
using System.Numerics;
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Dungeons;
using static Thornvale.GameData.Enums.eDungeonType;

namespace Thornvale.Play.Tests.DungeonPresets;

public sealed class PresetDungeonTests : DungeonTest
{
    /// <summary>
    /// Read this only while the crystal's battle is running: in any other mode the cast throws.
    /// </summary>
    static AttributeBattleController Race => (AttributeBattleController)InGameManager.Battle!;

    static double HighScore => (double)Player.Dungeon.GetDungonHighScoreData(ATTRIBUTE, 1).GetHighScore();

    [Fact]
    public void A_crystal_pays_the_tier_reached_keeps_the_best_score_and_is_swept_for_it()
    {
        // Declared outside both runs, because the second one compares the reloaded score with it.
        double best = 0;
        Run(game =>
        {
            var hero = Begin(game);
            SetTickets(ATTRIBUTE, 4);
            long stones = Loot(ATTRIBUTE);

            hero.Enter(ATTRIBUTE);
            Sandbox.MatchStage(5000, 1e6);
            Assert.True(hero.Fight());
            best = Math.Round(Race.TotalDamage);
            var tier = SpecCall.GetDungeonAttribute(best);
            // A tier above the lowest is needed here, or the retry below, which pays the lowest
            // tier, could not be told apart from this fight.
            Assert.True(tier.id > 1);
            // The tuple also raises the expected stones, so that the later assertions build on the
            // running total. Of 4 tickets the first clear leaves 3.
            Assert.Equal((best, tier.id, 3, stones += tier.reward_count), (HighScore, Race.CurPhase, Tickets(ATTRIBUTE), Loot(ATTRIBUTE)));

            // The hero's death ends the retry as a clear of the lowest tier.
            hero.Start("buttonDungeonRetry");
            Sandbox.MatchStage();
            // The kill has to fall into the fight itself, so the entrance must be over first.
            game.Until(static () => Race.State == eBattleState.BATTLE, "the fight");
            InGameManager.Hero!.ForceKill();
            Assert.True(hero.Fight());
            // The retry's poor result must not replace the best score, yet it still pays the
            // reward of the tier for a damage of 0.
            Assert.Equal((best, stones += SpecCall.GetDungeonAttribute(0).reward_count), (HighScore, Loot(ATTRIBUTE)));

            hero.ComeBack();
            DungeonScreens.GiveSweepPack();
            hero.Sweep(ATTRIBUTE, 2);
            // The sweep pays twice for the tier of the best score, not for that of the last fight.
            // Tickets go from 4 to 3 and 2 with the two fights, and to 0 with the two sweeps.
            Assert.Equal((0, stones + 2 * tier.reward_count), (Tickets(ATTRIBUTE), Loot(ATTRIBUTE)));
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal((best, 0), (HighScore, Tickets(ATTRIBUTE)));
        });
    }

    [Fact]
    public void A_break_stops_the_charge_and_slows_time_and_the_crystal_recovers_from_it_and_from_a_stun() => Run(game =>
    {
        var hero = Begin(game);
        hero.Enter(ATTRIBUTE);
        Sandbox.MatchStage(1, 1e6);
        // The break has to hit a skill that is still pending, otherwise nothing would show that it
        // stops the charge.
        game.Until(static () => Race.Boss?.CurPlayingSkill is { Pending: true }, "the charge");
        var crystal = Race.Boss!;
        game.Play(2);
        Assert.Equal("Charge", crystal.Anim!.Get<Figure>()!.Playing);

        // One point less than the full amount must not break the crystal. The next 5 points carry
        // it past the limit by 4, so an overshoot is covered too.
        Race.TryAddBreakPoint(Race.FullBreakPoint - 1);
        Assert.False(crystal.isBreaking);
        Race.TryAddBreakPoint(5);
        game.Play(.25);
        // A break leaves the state machine in IDLE and only the figure plays the stun, so
        // isBreaking is what tells a break from plain idling.
        Assert.Equal((true, eUnitState.IDLE, "Stun"), (crystal.isBreaking, crystal.fsmModule!.State, crystal.Anim.Get<Figure>()!.Playing));
        Assert.InRange(Speed, .04, .06);

        // The exit popup must halt the countdown of the break: after 10 seconds breakingTime is
        // exactly what it was. Once Back has closed the popup, BreakSeconds are enough to end the
        // break, refill the points and restore the speed.
        hero.Press("goExitButton");
        float left = crystal.breakingTime;
        game.Play(10);
        Assert.Equal((true, left), (crystal.IsStunnedByBreak, crystal.breakingTime));
        game.Mouse.Back();
        game.Play(crystal.BreakSeconds);
        Assert.Equal((false, Race.FullBreakPoint, 1f), (crystal.isBreaking, Race.BreakPoint, Speed));

        // A stun set from outside must not hold the crystal: it has to be out of that state within
        // a tenth of a second.
        crystal.fsmModule.ChangeState(eUnitState.STUN);
        game.Play(.1);
        Assert.NotEqual(eUnitState.STUN, crystal.fsmModule.State);
        Assert.Equal(7, crystal.Position.X);

        // Leaving right after a new break, while time is slowed, shows that the exit itself
        // restores the speed. The abandoned run sets no high score.
        Race.TryAddBreakPoint(Race.FullBreakPoint);
        hero.GiveUp();
        Assert.Equal((1, 0, 1f), (Tickets(ATTRIBUTE), HighScore, Speed));
    });

    [Fact]
    public void The_tower_is_climbed_floor_by_floor_and_only_with_the_servers_consent()
    {
        // While RefusedMethod names the call, the server's consent to a cleared floor is withheld.
        // Setting it to null further down lets the same call through.
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "ClearTower" };
        long stones = 0;
        Run(proxy.Address, game =>
        {
            var hero = Begin(game);
            stones = Loot(TRIAL_TOWER);
            hero.Open(TRIAL_TOWER);
            game.Play(1);
            // Floor 2 is chosen while the player still stands on floor 1, so the entry button must
            // not lead away.
            game.Mouse.Tap(game.Mouse.Controls.First(static control => control.Get<CellTrialTowerLevel>()?.BindedSpec?.stage_order == 2));
            hero.Press("goEnterBtn");
            Assert.False(Adventurer.IsAway);
            game.Mouse.Back();
            game.Play(1);

            hero.Enter(TRIAL_TOWER);
            Assert.True(StagePenaltySystem.HasKey(eStagePenalty.SKILL_COOLTIME_RATE_UP));
            Strengthen();
            // The strengthened hero would win, but without the server's consent the fight counts
            // as lost: floor and stones stay as they were. The tower's penalty must end with the
            // battle all the same.
            Assert.False(hero.Fight());
            Assert.Equal((1, stones, false), (Record(TRIAL_TOWER).CurStage, Loot(TRIAL_TOWER), StagePenaltySystem.HasKey(eStagePenalty.SKILL_COOLTIME_RATE_UP)));

            proxy.RefusedMethod = null;
            PopupManager.Hide(ePopupType.COMMON);
            game.Play(1);
            // Every floor is a new battle and needs its own Strengthen. Of these five only the
            // fifth is a boss floor, and each floor pays its own reward, so the expected sum is
            // built from one row per floor.
            for (int floor = 1; floor <= 5; floor++)
            {
                hero.Enter(TRIAL_TOWER);
                Strengthen();
                Assert.Equal(floor == 5, TrialTowerBattleController.IsBossMode);
                Assert.True(hero.Fight());
                hero.ComeBack();
                stones += RewardOf(TRIAL_TOWER, floor).item_count;
            }

            // After five clears the player stands on floor 6. Neither giving up nor a real defeat,
            // forced by the tiny strengths, may move him from there, which the second run
            // confirms.
            hero.Enter(TRIAL_TOWER);
            hero.GiveUp();
            hero.Enter(TRIAL_TOWER);
            Sandbox.MatchStage(.001, .001);
            Assert.False(hero.Fight());
            Assert.NotNull(PopupManager.GetOpened<PopupDungeonFail>());
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal((6, stones), (Record(TRIAL_TOWER).CurStage, Loot(TRIAL_TOWER)));
        });
    }

    /// <summary>
    /// Slot 1 is selected before the entry. With presetSlot 1 the preset holds the hammer there and
    /// the selection stays. With 2 the preset is own weapon, empty, hammer, so the selection has to
    /// move from 1 to 2.
    /// </summary>
    [Theory, InlineData(1), InlineData(2)]
    public void The_tower_keeps_the_selected_weapon_slot_unless_its_preset_leaves_it_empty(int presetSlot) => Run(game =>
    {
        var hero = Begin(game);
        int hammer = Player.Weapon.All.First(static weapon => weapon.WeaponType == eWeaponType.HAMMER).Id;
        ItemSystem.AddItem(hammer, 1, "test", "test");
        // The id is written straight into the preset's array, so UpdateEquippedData has to follow
        // for the equipped items to match it.
        Player.Weapon.CurAppliedPreset.EquippedIds[1] = hammer;
        Player.Weapon.UpdateEquippedData();
        // The tower is opened first, because LastAccessPreset is changed below and must be the
        // tower's preset by then.
        hero.Open(TRIAL_TOWER);
        game.Play(1);
        int[] slots = [Player.Weapon.EquippedItem(0)!.Id, 0, 0];
        slots[presetSlot] = hammer;
        Player.DungeonPreset.LastAccessPreset!.SaveEquipedWeapon(slots);
        Player.Weapon.SetSelectedIdx(1);

        hero.Start("goEnterBtn");
        Assert.Equal(presetSlot, Player.Weapon.SelectedIdx);
        // The index belongs to the player's data and the module to the fighting hero, so both are
        // checked for agreement.
        Assert.Equal(hammer, InGameManager.Hero!.Module<HeroWeaponModule>()!.CurSelected!.BindedItem.Id);
    });

    [Fact]
    public void A_preset_pairs_costumes_with_weapons_is_worn_only_in_its_dungeon_and_needs_a_weapon() => Run(game =>
    {
        var hero = Begin(game);
        int own = Player.Weapon.EquippedItem(0)!.Id;
        var hammer = Player.Weapon.All.First(static weapon => weapon.WeaponType == eWeaponType.HAMMER);
        // Sorted by rising rarity, so the first coat is the plainest and the last the rarest. The
        // test needs them to differ.
        var coats = Player.Costume.All.Where(static coat => coat.WeaponType == eWeaponType.HAMMER).OrderBy(static coat => coat.SpecItem.TotalRarity).ToList();
        foreach (int id in new[] { hammer.Id, coats[0].Id, coats[^1].Id }) ItemSystem.AddItem(id, 1, "test", "test");
        Player.Guardian.UnlockGuardian(101);
        game.Play(3);

        hero.Open(ATTRIBUTE);
        hero.Press("btnChoose");
        hero.Press("cellDungeonLevel");   // leads to the preset as the entry button does
        var preset = Player.DungeonPreset.GetDungeonPreset(ATTRIBUTE, 1);
        // An untouched preset starts with the weapon that the hero carries in the main stage.
        Assert.Equal([own, 0, 0], preset.EquipedWeaponIds);

        // With its only weapon removed, the preset must keep the entry button from leading away.
        preset.RemoveByIndex(0);
        hero.Press("goActiveEnterBtn");
        Assert.False(Adventurer.IsAway);

        Choose("listWeapon/cell", hammer.Id);
        // Choosing the hammer alone also fills the costume slot of the same index, and with the
        // plainest coat, although a rarer one is owned.
        Assert.Equal((hammer.Id, coats[0].Id), (preset.EquipedWeaponIds[0], preset.EquipedCostumeIds[0]));
        Choose("listCostume/cell", coats[^1].Id);
        hero.Press("btnGuardian");
        hero.Press("listCellGuardian/cell");
        hero.Press("btnEquip");
        game.Mouse.Back();
        game.Play(1);
        Assert.Equal((coats[^1].Id, 101), (preset.EquipedCostumeIds[0], preset.SelectedGuardianId));
        Assert.Contains(preset, Player.DungeonPreset.Presets);

        hero.Start("goActiveEnterBtn");
        // The preset's weapon and guardian are worn inside the dungeon only. Giving up must put
        // the hero's own weapon back.
        Assert.Equal((hammer.Id, 101), (Player.Weapon.EquippedItem(0)!.Id, Player.Guardian.EquippedGuardian!.Id));
        game.Play(2);
        hero.GiveUp();
        Assert.Equal(own, Player.Weapon.EquippedItem(0)!.Id);

        // Puts the item with the given id into a slot of the open preset screen. An item can be on
        // several controls at once, so the last match is tapped. Back and the pause return to the
        // preset, where the next press expects to be.
        void Choose(string slot, int id)
        {
            hero.Press(slot);
            game.Mouse.Tap(game.Mouse.Controls.Last(control => control.GetInParents<CellItemView>()?.BindedData?.Id == id));
            game.Play(.5);
            hero.Press("BtnEquip");
            game.Mouse.Back();
            game.Play(1);
        }
    });

    [Fact]
    public void Pan_gives_his_orb_once_its_conditions_are_met_and_he_is_beaten() => Run(game =>
    {
        var hero = Begin(game);
        var orbs = Player.FoxOrb;
        PopupManager.Show(ePopupType.DUNGEON_ORB);
        // Before the first tail has grown, the conditions are unmet and this button must leave the
        // player where he is.
        hero.Press("goButtonEnterOff");
        Assert.False(Adventurer.IsAway);

        DungeonScreens.GrowFirstTail();
        var prize = orbs.GetNextOrb()!;
        PopupManager.Show(ePopupType.DUNGEON_ORB);
        game.Play(1);
        hero.Start("goButtonEnterOn");
        game.Play(1.5);
        hero.GiveUp();   // during the boss's entrance
        // The first round is fought unaided and lost, the second strengthened and won. The orb has
        // to stay locked after the one and be unlocked after the other.
        foreach (bool isStrong in new[] { false, true })
        {
            // A fail popup left over from the round before would falsify the check at the end of
            // the winning round.
            PopupManager.Hide(ePopupType.DUNGEON_FAIL);
            PopupManager.Show(ePopupType.DUNGEON_ORB);
            game.Play(1);
            hero.Start("goButtonEnterOn");
            game.Until(static () => InGameUI.BossBar!.IsOpen && InGameUI.IsFighting, "the boss");
            game.Step();
            // Exactly one view may follow the battle's timer. A second one would show that an
            // earlier entry had left its view bound.
            Assert.Single(InGameUI.Instance!.Object.GetAllBelow<CoolTimeView>(), static view => view.BindedCoolTime == InGameManager.Battle!.StageData!.GetTimer());
            if (isStrong) Strengthen();
            hero.Fight();
            Assert.Equal((isStrong, !isStrong), (prize.Unlocked, PopupManager.IsOpened(ePopupType.DUNGEON_FAIL)));
        }
        Assert.Equal((2, eTabMenuType.GROWTH), (Record(ORB).CurStage, LobbyUI.BottomTab!.SelectedTab));
    });

    [Fact]
    public void A_hundred_changes_of_mode_leave_nothing_behind() => Run(game =>
    {
        Begin(game);
        eDungeonType[] kinds = [GOLD, GEM, SKILL, ATTRIBUTE, MONSTER_CARD, NECKLACE, TRIAL_TOWER, ORB];
        // The crystal's preset needs a weapon before anybody can enter, so it takes over the
        // default preset's weapons.
        Player.DungeonPreset.GetDungeonPreset(ATTRIBUTE, 1).SaveEquipedWeapon(Player.DungeonPreset.CurDefaultPreset.EquippedWeaponIds);
        Player.DungeonPreset.MakeDungeonPresetBundle();

        // The first tour of 5 × 8 = 40 changes fills pools and caches, the second of 64 is
        // measured against it. A leak per change would show as growth: effects must match exactly,
        // components may grow by 5 percent and memory by 4 MiB.
        var warm = Tour(rounds: 5);
        var later = Tour(rounds: 8);
        Assert.Equal(warm.Effects, later.Effects);
        Assert.InRange(later.Objects, 0, warm.Objects * 1.05);
        Assert.InRange(later.Bytes - warm.Bytes, long.MinValue, 4 << 20);

        (int Objects, int Effects, long Bytes) Tour(int rounds)
        {
            for (int change = 0; change < rounds * kinds.Length; change++)
            {
                DungeonSystem.EnterDungeon(kinds[change % kinds.Length], 1);
                // The stay lasts .7, 2, 3.3, 4.6 or 5.9 seconds. As 5 and 8 share no divisor, 40
                // changes pair each stay with each kind of dungeon.
                game.Play(.7 + change % 5 * 1.3);   // left during entrances, walks and fights
                if (change % 3 == 0) continue;      // sometimes straight into the next dungeon

                InGameManager.ChangeBattleMode(eBattleMode.STAGE);
                game.Until(static () => !Adventurer.IsAway, "the main stage");
                // Back on the main stage no spawned unit, no penalty of the tower and no slowed
                // time may remain, and the hero must stand at the origin.
                Assert.Equal((0, false, Vector3.Zero, 1f),
                    (UnitSpawner.ListSpawnedUnit.Count, StagePenaltySystem.HasKey(eStagePenalty.SKILL_COOLTIME_RATE_UP), InGameManager.Hero!.Anim!.Object.Position, Speed));
                Assert.Empty(UnitSpawner.Instance!.Object.GetAllBelow<GemCarriage>());
            }

            // The last change of either tour, 39 or 63, is divisible by 3 and skips the way back.
            // Without this return the counting would take place inside a dungeon.
            InGameManager.ChangeBattleMode(eBattleMode.STAGE);
            game.Until(static () => !Adventurer.IsAway, "the main stage");
            // Inactive components are counted too, so that objects merely switched off cannot hide
            // a leak. The forced collection keeps garbage out of the bytes.
            return (game.Loop.Scene.Root.GetAllBelow<Component>(includeInactive: true).Count, FXManager.GetDic().Count, GC.GetTotalMemory(true));
        }
    });
}
