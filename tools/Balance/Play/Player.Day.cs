/*
 * Moves the player through time in seconds of play, held in Clock. Play alternates Manage, which
 * collects and spends what is open, with a fight for the current stage: a win leads to the next
 * stage, and a fight that can't be won is replaced by farming in Repeat. The part of a fight cut
 * off by the end of Play is kept in begun for the next call. Leave closes the day with idle and
 * offline income and clears done, the set of tasks taken today, so it must follow the day's last
 * Play.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Balance.Play;

/// <content>The simulated day.</content>
sealed partial class Player
{
    const int FoxGradePoint = 1015;

    void Unlock()
    {
        // Conditions that look at open, such as the meditation one, see keys opened earlier in
        // this same pass.
        foreach (var content in locks)
            if (!open.Contains(content.key) && Reached(content.type) >= content.value)
            {
                open.Add(content.key);
                News.Add(content.key.ToString().ToLowerInvariant());
            }
    }

    /// <summary>
    /// Progress in the unit of the lock's value. Stage is the one still to be won, hence Stage - 1
    /// for cleared ones; the -1 for unfinished critical training stays below a required 0.
    /// </summary>
    double Reached(eContentUnlockType condition) => condition switch
    {
        eContentUnlockType.NONE => 0,
        eContentUnlockType.QUEST_START => mission + 1,
        eContentUnlockType.STAGE_CLEAR => Stage - 1,
        eContentUnlockType.PLAYER_LEVEL => Level,
        eContentUnlockType.SUMMON_COUNT => drawn[eSummonType.EQUIPMENT] + drawn[eSummonType.PET],
        eContentUnlockType.GUARDIAN_SKILL_USE => mission >= 44 ? 1 : 0,
        eContentUnlockType.MEDITATION_MINIGAME_PLAY => open.Contains(eContentUnlockKey.MEDITATION_MINIGAME) ? 9 : 0,
        eContentUnlockType.TRAIN_CRI_LEVEL => Math.Min(critical.Level, criticalDamage.Level),
        eContentUnlockType.TRAIN_CRI_MAX_LEVEL => critical.IsDone && criticalDamage.IsDone ? 0 : -1,
        _ => throw new NotSupportedException($"The player does not know how to reach {condition}."),
    };

    /// <summary>Takes the once-a-day rewards as soon as they are unlocked, and returns the seconds spent.</summary>
    double Tasks()
    {
        var data = world.Data;
        int level = 1 + Stage / StagesPerDungeonLevel;
        // The cast drops a partial zeal: 1 gives three runs, .6 gives two.
        double runs = Day > 0 ? 2 + (int)zeal : 1, seconds = 0;
        // Half an hour into the first day the dungeons become due once more; the marker kept in
        // done makes this happen once.
        if (Day == 0 && Clock > 1800 && done.Add("second run")) done.RemoveWhere(task => task.Contains("DUNGEON"));

        if (Due(eContentUnlockKey.QUEST))
        {
            gems += world.Quests(eQuestCategory.WEEKLY, 1) / 7
                + zeal * (world.Quests(eQuestCategory.DAILY, 1) + world.Quests(eQuestCategory.DAILY_PROGRESS, 1));
            grade.Pay(zeal * world.Quests(eQuestCategory.FOX_GRADE_DAILY, FoxGradePoint));
        }
        if (Due(eContentUnlockKey.ATTENDANCE))
        {
            var present = data.SpecAttendance.All[Day % data.SpecAttendance.All.Count];
            Take(present.reward_id, present.reward_count);
            if (Day > 0) gems += data.SpecStageDailyReward.Get(1 + (Stage - 1) / 10)?.item_count ?? 0;
        }
        if (Due(eContentUnlockKey.GIFT))
            gems += world.Option(eOption.AD_COUNT_FREE_ADS_GEM) * world.Option(eOption.AD_REWARD_FREE_ADS_GEM)
                + world.Option(eOption.AD_COUNT_AD_SHOP_FREE_GEM) * world.Option(eOption.AD_REWARD_AD_SHOP_FREE_GEM);
        if (Due(eContentUnlockKey.DUNGEON_GOLD, 35 * runs)) gold += runs * world.Run(eStageType.DUNGEON_GOLD, level);
        if (Due(eContentUnlockKey.DUNGEON_GEM, 50 * runs)) gems += runs * world.Run(eStageType.DUNGEON_GEM, level);
        if (Due(eContentUnlockKey.DUNGEON_SKILL, 40 * runs)) skill.Pay(runs * world.Run(eStageType.DUNGEON_SKILL, level));
        double crystals = Math.Max(1, runs - 1);
        if (Due(eContentUnlockKey.DUNGEON_ATTRIBUTE, 120 * crystals))
        {
            var tier = data.SpecDungeonAttribute.Get(level + 1)!;
            costume.Pay(3 * crystals * tier.reward_count);
            guardian.Pay(3 * crystals * tier.fragment_count);
        }
        if (Due(eContentUnlockKey.MONSTERCARD, 100))
            drawn[eSummonType.MONSTER_CARD] += world.Run(eStageType.DUNGEON_MONSTER_CARD,
                level) / data.SpecSummonCost.Row(static cost => cost.type, eSummonType.MONSTER_CARD)!.consume_item_count;
        int jewels = Math.Min(10, 1 + level / 8);
        if (Due(eContentUnlockKey.DUNGEON_NECKLACE, 70))
            necklace.Draw(data.SpecNecklaceReward.Row(static row => row.level, level)!.count, Odds(eSummonType.RING, jewels, _ => true));
        if (Due(eContentUnlockKey.BOSS_RAID, 120)) ring.Draw(4, Odds(eSummonType.RING, jewels, _ => true));
        if (Due(eContentUnlockKey.DISPATCH))
        {
            // A full day of dispatches. The temple's part raises the fame of later days.
            double fame = data.SpecDispatch.All.Sum(region => (region.exp_fame + region.exp_fame_up * temple.Level)
                * 86400 / region.time_sec);
            temple.Pay(fame / 4);
            relic.Pay(fame * 3 / 4);
        }
        if (Due(eContentUnlockKey.FOX_ORB))
            orb.Pay(world.Option(eOption.AD_COUNT_FOX_ORB_STONE) * world.Option(eOption.AD_REWARD_FOX_ORB_STONE));
        // Not bound to the day: the tower is climbed whenever the stage allows a higher floor, and
        // each floor pays once.
        while (open.Contains(eContentUnlockKey.DUNGEON_TRIAL_TOWER) && floor < Stage / StagesPerFloor)
        {
            orb.Pay(world.Run(eStageType.DUNGEON_TRIAL_TOWER, ++floor));
            seconds += 40;
        }
        if (Due(eContentUnlockKey.MEDITATION_MINIGAME, 60))
            (calm, elixirs) = (Math.Min(data.SpecMeditationTree.All.Count, calm + .6 + .4 * zeal), elixirs + 40);
        if (Due(eContentUnlockKey.SEASON_PASS)) ClimbSeasonPass();
        if (Due(eContentUnlockKey.SUMMON)) DrawEquipment(FreeDraws(eSummonType.EQUIPMENT, eOption.SUMMON_EQUIPMENT_AD_DAILY_LIMIT));
        if (Due(eContentUnlockKey.SUMMON_PET)) DrawPets(FreeDraws(eSummonType.PET, eOption.SUMMON_PET_AD_DAILY_LIMIT));
        if (Due(eContentUnlockKey.DREAM)) dreams += .5 * zeal;
        return seconds;

        // Content still locked isn't marked as done, so it can fall due later the same day.
        bool Due(eContentUnlockKey key, double time = 0)
        {
            if (!open.Contains(key) || !done.Add(key.ToString())) return false;
            seconds += time;
            return true;
        }
    }

    int FreeDraws(eSummonType banner, eOption limit) =>
        world.Option(limit) * world.Data.SpecSummonCost.Rows(static cost => cost.type, banner).Single(cost => cost.ad_able == 1).draw_count;

    public void Play(double seconds)
    {
        double end = Clock + seconds;
        for (int step = 0; Clock < end; step++)
        {
            // Step 0 always manages, so a call of Play with time left starts with fresh unlocks
            // and strength.
            if (step % (Day > 0 ? 8 : 1) == 0) Manage();
            double? taken = Stage < world.Stages ? Fight(Stage) : null;
            if (taken is { } fight && Clock + fight - begun > end)          // the time is up in mid-fight
            {
                // With 10 s left for a 40 s fight, the next call needs only 30 s more. If Tasks
                // ran past the end, the difference is negative and the overrun is added to the
                // fight.
                begun += end - Clock;
                Clock = end;
                return;
            }
            Clock += taken is { } won ? Win(won) : Repeat();
        }
    }

    /// <summary>
    /// The order matters: unlocked content feeds the tasks, their gems feed the summons, and
    /// Refresh must count the new items before Train folds the strength.
    /// </summary>
    void Manage()
    {
        Unlock();
        CollectPrizes();
        Clock += Tasks();
        if (gems >= (NeedsCopies ? 150 : 450) && open.Contains(eContentUnlockKey.SUMMON)) Summon();
        Refresh();
        Train();
    }

    double Win(double seconds)
    {
        // The hero may have grown since the fight began, which can make it shorter than the time
        // already spent.
        seconds = Math.Max(0, seconds - begun);
        begun = 0;
        Loot(world[Stage].Kills + (world[Stage].BossHp > 0 ? 1 : 0), Stage);
        if (world.Main(Stage).reward_group_id is not 0 and var reward)
            gems += world.Data.SpecStageReward.Row(static row => row.group_id, reward)!.item_count;
        if (FirstBoss == 0 && world[Stage].BossHp > 0)
        {
            // Clock doesn't include this fight yet; Play adds the returned seconds.
            FirstBoss = Clock + seconds;
            News.Add("first boss beaten");
        }
        if (Region(Stage + 1) > Region(Stage)) News.Add(Journey.Place(Stage + 1));
        Stage++;
        Guide(seconds);
        return seconds;
    }

    double Repeat()
    {
        Hunt(RepeatSeconds);
        Guide(RepeatSeconds);
        return RepeatSeconds;
    }

    /// <summary>The rest of the day: idling with the game open, then offline.</summary>
    public void Leave()
    {
        Hunt(3600 * window);
        // The buffs also ran during the minutes of play, so these are added to the idle time.
        GrowClover(3600 * window + 60 * minutes);
        // Minutes offline, up to a cap given in hours: 120 minutes of play and 6 idle hours leave
        // 16 hours, or 960 minutes.
        double away = 60 * Math.Min(world.Option(eOption.OFFLINE_REWARD_MAX_TIME), 24 - window - minutes / 60.0);
        var reward = world.Away(Stage - 1);
        gold += 2 * away * reward.item1_count_per_min;
        smelt.Pay(2 * away * reward.item2_count_per_min);
        Learn(2 * away * reward.exp);
        Refresh();
        Train();
        Day++;
        done.Clear();
    }

    /// <summary>What the damage has grown by, in shares of its logarithm.</summary>
    public IEnumerable<(string Source, double Share)> Shares()
    {
        // Factors multiply, so their logarithms add up: a factor of 4 in a total of 16 has half
        // the growth.
        var all = factors.Append(new("training", Trained(false) / world.Data.SpecStat.Get(101)!.atk_power))
            .Append(new("necklaces", Trained() / Trained(false))).ToArray();
        double whole = all.Sum(source => Math.Log(source.Value));
        return all.Select(source => (source.Key, Math.Log(source.Value) / whole)).OrderByDescending(source => source.Item2);
    }
}
