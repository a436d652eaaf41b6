using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Records;

/// <summary>The stored fields of a pass with levels of its own.</summary>
interface ITrack
{
    int Level { get; set; }
    int Exp { get; set; }
}

/// <summary>A time-limited pass with its own experience and levels. Its paid rewards are open if it was bought within its period.</summary>
public abstract class PassTrack
{
    int purchases;

    [JsonIgnore] public Callbacks OnLevelChanged { get; } = new();
    [JsonIgnore] public Callbacks OnExpChanged { get; } = new();

    ITrack Fields => (ITrack)this;

    private protected abstract eUserData Category { get; }

    /// <summary>Experience keeps accumulating at the maximum level.</summary>
    private protected virtual bool CollectsAtTop => false;

    public virtual void InitLevel() => Fields.Level = Fields.Exp = 0;

    /// <summary>The maximum is the last level that has a cost.</summary>
    public bool IsMaxLevel() => Fields.Level != 0 && (ExpTo(Fields.Level) is null || ExpTo(Fields.Level + 1) is null or 0);

    /// <summary>The next level is the maximum.</summary>
    public bool IsMaxLevelNext() => Fields.Level != 0 && (ExpTo(Fields.Level + 1) is null || ExpTo(Fields.Level) is null or 0);

    public bool CanLevelUp() => !IsMaxLevel() && ExpTo(Fields.Level + 1) is { } price && Fields.Exp >= price;

    public void AddLevel()
    {
        if (IsMaxLevel() || ExpTo(Fields.Level + 1) is not { } price) return;
        Fields.Exp -= price;
        Fields.Level++;
    }

    public void AddExp(int exp)
    {
        if (IsMaxLevel() && !CollectsAtTop) return;
        Fields.Exp += exp;
        if (CanLevelUp())
        {
            while (CanLevelUp()) AddLevel();
            if (IsMaxLevel()) Fields.Exp = 0;
            OnLevelChanged.Raise();
        }
        else OnExpChanged.Raise();
        PDManager.RequestSave(Category);
    }

    /// <summary>Whether the paid track is unlocked.</summary>
    public bool IsVip() => purchases > 0;

    /// <summary>Recounts the purchases. Called at start-up and after each purchase.</summary>
    public abstract void InitVip();

    /// <summary>The experience needed from the level below; null if there is no such level.</summary>
    private protected abstract int? ExpTo(int level);

    private protected void CountPurchases(int eventId, params eProductID[] products) => purchases = PurchasesOf(eventId, products);

    /// <summary>
    /// An event that is no longer in the calendar has no purchases. One that was made while the clock was ahead has a later date, and counts at once.
    /// </summary>
    private protected static int PurchasesOf(int eventId, params eProductID[] products)
    {
        if (SpecCall.GetEventSchedule(eventId) is not { } schedule) return 0;
        var names = products.Select(static product => product.ToEnumString()).ToHashSet();
        return PDManager.NormalThemeData.Purchase.Purchases.Count(purchase =>
            names.Contains(purchase.ProductId) && purchase.GetTime() is var time && time >= schedule.startDateTimeToUTCDateTime
            && (time < schedule.finalEndDateTimeToUTCDateTime || time > TimeManager.Now));
    }
}
