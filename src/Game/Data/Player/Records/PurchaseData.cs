using System.Globalization;
using Thornvale.Game.Analytics;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>One purchase, which may not have been delivered yet.</summary>
public sealed partial class PurchaseData
{
    const string TimeFormat = "MM/dd/yyyy HH:mm:ss";

    DateTime? time;

    public PurchaseData(string productId, string receipt, DateTime time)
    {
        ProductId = productId;
        Receipt = receipt;
        Time = time.ToString(TimeFormat, CultureInfo.InvariantCulture);
        SetValidityType(ePurchaseValidityType.NOT_VALID);
    }

    /// <summary>Whether it was delivered. Records saved without a validity type count as delivered.</summary>
    internal bool IsValid => GetValidityType() is ePurchaseValidityType.ALWAYS_VALID or ePurchaseValidityType.VALID;

    public ePurchaseValidityType GetValidityType() => (ePurchaseValidityType)ValidityType;

    public void SetValidityType(ePurchaseValidityType type) => ValidityType = (int)type;

    /// <summary>Returns the minimum date if the text cannot be parsed, so the purchase counts in no period.</summary>
    public DateTime GetTime()
    {
        if (time is { } known) return known;
        if (!DateTime.TryParse(Time, CultureInfo.InvariantCulture, out var read)) LogManager.CrashReportLog($"The time of a purchase can't be read: {Time}");
        return (time = read).Value;
    }
}

public sealed partial class StepUpPackageData
{
    public StepUpPackageData(string type) => Type = type;

    /// <summary>The id of the item chosen for a step, counted from 1; 0 without a choice.</summary>
    public int SelectionOf(int step) => SelectInfos.FirstOrDefault(info => info.Step == step)?.SelectId ?? 0;

    public void Select(int step, int itemId)
    {
        if (SelectInfos.FirstOrDefault(info => info.Step == step) is { } known) known.SelectId = itemId;
        else SelectInfos.Add(new StepUpSelectInfo { Step = step, SelectId = itemId });
    }
}
