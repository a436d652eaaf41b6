using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Currency costs and rewards of the growth systems.</summary>
sealed class Growth(Content content, Wallet wallet, Claims claims, FoxBonuses bonuses, Saves saves)
{
    const int Traits = 1, Mastery = 2;

    /// <summary>Well above the capacity of the meditation board.</summary>
    const int MaxBlocks = 10_000;

    public void ResetSkills(int uid) => wallet.Pay(uid, eCurrencyType.GEM, content.Option(eOption.SKILL_SCROLL_RESET_GEM_AMOUNT));

    /// <summary>Maps a request's flag to the save category of the tree.</summary>
    public static eUserData TreeOf(int flag) => flag switch
    {
        Traits => eUserData.Trait,
        Mastery => eUserData.Mastery,
        _ => throw new Refusal(GameErrorCodes.InvalidSituation),
    };

    public void ResetTree(int uid, eUserData tree) =>
        wallet.Pay(uid, eCurrencyType.GEM, content.Option(tree == eUserData.Trait ? eOption.TRAIT_RESET_GEM_COST : eOption.MASTERY_RESET_GEM_COST));

    /// <summary>
    /// Charges for finishing a meditation early. The client prices the minutes before any time reduction, which only its saved timer
    /// tells; without that timer the minutes count as they are.
    /// </summary>
    public void FinishMeditation(int uid, int secondsLeft)
    {
        if (secondsLeft < 0) throw new Refusal(GameErrorCodes.InvalidSituation);
        long minutes = (secondsLeft + 59L) / 60;
        var timer = saves.Read<PlayerPeriodic>(uid, eUserData.Periodic)?.PeriodicItems.FirstOrDefault(static timer => timer.GroupKey == "MEDITATION_TRAINING");
        if (timer is { Duration: > 0 } && secondsLeft <= timer.Duration && content.Tables.SpecMeditationTree.All.FirstOrDefault(row => row.id == timer.Id) is { } level)
        {
            // A reduction only shortens a training, so a longer timer is not believed.
            minutes = level.MinutesToPay((secondsLeft - 1f) / Math.Min(timer.Duration, level.meditation_total_time / 1000));
        }
        wallet.Pay(uid, eCurrencyType.GEM, minutes * content.Option(eOption.MEDITATION_END_COST_PER_MIN));
    }

    public void PayMeditationBlocks(int uid, int count)
    {
        var block = content.Tables.SpecMeditationObject.All.FirstOrDefault(row => Wallet.Keeps(row.reward_item_1_id));
        if (block is null || count is < 1 or > MaxBlocks) throw new Refusal(GameErrorCodes.InvalidSituation);
        wallet.Add(uid, block.reward_item_1_id, (long)block.reward_1_count * count);
    }

    public void BreakCards(int uid, IEnumerable<ComposeItems> cards, int bonus)
    {
        long stones = 0;
        foreach (var card in cards)
        {
            var row = content.Tables.SpecMonsterCard.Require(card.Id);
            int highest = content.Tables.SpecMonsterCardLevel.All.Select(level => level.level).DefaultIfEmpty(1).Max();
            if (card.Level < 1 || card.Level > highest) throw new Refusal(GameErrorCodes.InvalidSituation);
            // A client that crashed before its save still holds the card.
            if (claims.Once(uid, Claimed.Card, card.Cid, period: card.Id)) stones += row.basic_cost + row.up_cost * (card.Level - 1);
        }
        wallet.Add(uid, eCurrencyType.CARD_STONE, bonuses.Raise(stones, eFoxGradeEffect.CARD_DECOMPOSE_BONUS, bonus));
    }

    public void ClaimFoxGrade(int uid, int grade)
    {
        var row = content.Tables.SpecFoxGrade.Require(grade);
        // From the experience, because the client derives the saved level from it again at each start.
        long needed = content.Tables.SpecFoxGrade.All.Where(lower => lower.id < grade).Sum(static lower => lower.exp);
        if (needed > (saves.Read<PlayerFoxGrade>(uid, eUserData.FoxGrade)?.AccExp ?? 0)) throw new Refusal(GameErrorCodes.InvalidSituation);
        // The client marks the grade as claimed when it gets this code.
        if (!claims.Once(uid, Claimed.FoxGrade, grade)) throw new Refusal(GameErrorCodes.AlreadyFoxGradeRewarded);
        wallet.Add(uid, row.reward_id_1, row.reward_count_1);
        wallet.Add(uid, row.reward_id_2, row.reward_count_2);
        wallet.Add(uid, row.reward_id_3, row.reward_count_3);
    }
}
