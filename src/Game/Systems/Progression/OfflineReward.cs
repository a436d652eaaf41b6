using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Progression;

/// <summary>The reward for a number of minutes spent offline.</summary>
public sealed class OfflineReward
{
    public const string Place = "offline_reward";

    /// <summary>In the normal theme each minute counts this many times.</summary>
    const int NormalPace = 2;

    /// <summary>Elixirs are granted at this multiple of the listed amount.</summary>
    const int ElixirGift = 2;

    readonly SpecOfflineReward row;
    readonly long minutes;

    public OfflineReward(long minutes, eGameTheme theme)
    {
        this.minutes = minutes;
        row = SpecCall.GetCurrOfflineReward(theme);
        (int Id, long Amount)[] earned = IsDream
            ? [(row.item1_id, minutes * row.item1_count_per_min)]
            : [
                Earn(row.item1_id, row.item1_count_per_min), Earn(row.item2_id, row.item2_count_per_min),
                Earn(row.item3_id, row.item3_count_per_min), Earn(row.item4_id, row.item4_count_per_min),
                Earn(row.item5_id, row.item5_count_per_min),
            ];
        Items = [.. earned.Where(static item => item.Amount != 0).Select(static item => new RewardData(item.Id, item.Amount))];
    }

    /// <summary>The number of extra copies granted for watching an advert.</summary>
    public static int AdMult => (int)SpecCall.Option(eOption.OFFLINE_REWARD_MULT);

    public IReadOnlyList<RewardData> Items { get; }

    /// <summary>The listed amount, before <see cref="NormalPace"/> is applied.</summary>
    public long Exp => IsDream ? 0 : minutes * row.exp;

    bool IsDream => row.theme != eGameTheme.NORMAL;

    /// <summary>Grants the reward and records the current time as the last connection.</summary>
    /// <param name="mult">The number of extra copies.</param>
    public void Grant(int mult)
    {
        foreach (var item in Items)
        {
            bool isElixir = (eCurrencyType)item.Spec.id is eCurrencyType.ELIXIR_PHOENIX or eCurrencyType.ELIXIR_ICE_DRAGON or eCurrencyType.ELIXIR_KIRIN;
            ItemSystem.AddItem(item.Spec, item.Amount * (mult + 1) * (isElixir ? ElixirGift : 1), Place, Place);
        }
        if (Exp > 0) PDManager.Data.Level.AddExp(Exp * NormalPace * (mult + 1));
        LogManager.IDLE_CURRENCY_EARNED(Items, mult == AdMult);

        var profile = PDManager.NormalThemeData.Profile;
        if (IsDream) profile.LastDreamConnectTimeSecond = TimeManager.Seconds;
        else profile.LastConnectTimeSecond = TimeManager.Seconds;
        PDManager.RequestSave(eUserData.Profile, eUserData.Currency);
        // Only a full save carries the profile out of the dream; without the new time a crash would pay the reward again.
        if (IsDream) _ = PDManager.SaveImmediatelyAll(SaveType.Sync);
    }

    (int Id, long Amount) Earn(int id, int perMinute)
    {
        long amount = minutes * NormalPace * perMinute;
        return (id, amount + (long)((float)(amount * FoxGradeSystem.GetValue(eFoxGradeEffect.OFFLINE_REWARD)) * .0001f));
    }
}
