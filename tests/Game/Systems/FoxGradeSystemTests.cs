/*
 * Checks that each listed bonus of the fox grade reaches the system it names. Every bonus is
 * paired with a function that reads the affected number; the functions run once before the
 * experience is added and once after, and the difference must equal the bonus. This runs on the
 * real game data, so the expected numbers come from FoxGradeSystem and not from the test.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.Tests.Data.Player;

namespace Thornvale.Game.Tests.Systems;

public sealed class FoxGradeSystemTests : GameTest
{
    [Fact]
    public void Each_bonus_of_the_highest_grade_raises_what_it_names()
    {
        var player = TestPlayer.NewOnRealData();
        SpecCall.GetCurrOfflineReward(eGameTheme.NORMAL).item1_count_per_min = 5000; // a minute counts twice and so brings 10,000
        (eFoxGradeEffect Bonus, Func<long> Value)[] bonuses =
        [
            (eFoxGradeEffect.OFFLINE_REWARD, static () => new OfflineReward(1, eGameTheme.NORMAL).Items[0].Amount),
            (eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN, static () => FreeGift.ForAdverts[^1].DailyCount),
            (eFoxGradeEffect.SUMMON_EQUIPMENT, static () => SummonSystem.GetSummonAdMaxCount(eSummonType.EQUIPMENT)),
            (eFoxGradeEffect.SUMMON_PET, static () => SummonSystem.GetSummonAdMaxCount(eSummonType.PET)),
            (eFoxGradeEffect.PRESET_SLOT, SavePresets),
            (eFoxGradeEffect.DUNGEON_ENTER_GOLD, static () => AdvertEntries(eDungeonType.GOLD)),
            (eFoxGradeEffect.DUNGEON_ENTER_GEM, static () => AdvertEntries(eDungeonType.GEM)),
            (eFoxGradeEffect.DUNGEON_ENTER_SKILL, static () => AdvertEntries(eDungeonType.SKILL)),
            (eFoxGradeEffect.DUNGEON_ENTER_MONSTER_CARD, static () => AdvertEntries(eDungeonType.MONSTER_CARD)),
            (eFoxGradeEffect.DUNGEON_ENTER_NECKLACE, static () => AdvertEntries(eDungeonType.NECKLACE)),
        ];
        // Read into an array at once, because a lazy sequence would be evaluated after the grade
        // has risen.
        long[] before = [.. bonuses.Select(static bonus => bonus.Value())];

        player.FoxGrade.AddExp(1_000_000);

        foreach (var (i, (bonus, value)) in bonuses.Index())
        {
            // A bonus of zero would make the next check pass without any effect. The bonus stands
            // in both tuples so that a failure names it.
            Assert.NotEqual((bonus, 0), (bonus, FoxGradeSystem.GetValue(bonus)));
            // Adding the bonus directly also works for the offline reward, a rate in
            // ten-thousandths: on a base of 10,000 a bonus of 500 gives 500 more.
            Assert.Equal((bonus, before[i] + FoxGradeSystem.GetValue(bonus)), (bonus, value()));
        }

        long SavePresets()
        {
            // Tries more slots than are allowed and counts those that were kept. The second
            // reading saves over the first, so it grows only by newly opened slots.
            for (int slot = 1; slot < 20; slot++) player.DungeonPreset.SaveDefaultPreset(slot);
            return player.DungeonPreset.DefaultPresets.Count;
        }

        static long AdvertEntries(eDungeonType dungeon) => DungeonSystem.GetDungeonTicketAdMaxCount(dungeon, 0);
    }
}
