using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Platform;

/// <summary>The desktop stand-in for a rewarded advert: a short wait. Closing it early, also by the back key, forfeits the reward.</summary>
public sealed class AdPanel : SystemSheet
{
    const float Length = 5;

    readonly double start = Time.RealTotal;

    Label txtSeconds = null!;
    Image imgFill = null!;
    Action<bool> closed = null!;

    /// <param name="closed">Called once, with true when the player waited to the end.</param>
    public static void Open(Action<bool> closed) => Present<AdPanel>(PopupOrder.AdPanel).closed = closed;

    public override void OnClickClose() => Close(isWatched: false);

    protected override void Update()
    {
        float passed = (float)(Time.RealTotal - start);
        imgFill.Share = Math.Min(1, passed / Length);
        txtSeconds.Text = Math.Ceiling(Math.Max(0, Length - passed)).ToString();
        if (passed >= Length) Close(isWatched: true);
    }

    void Close(bool isWatched)
    {
        Dismiss();
        closed(isWatched);
    }
}
