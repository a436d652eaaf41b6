namespace Thornvale.Game.Ui.Popups;

/// <summary>The desktop stand-in for a rewarded advert: a short wait. Closing it early, also by the back key, forfeits the reward.</summary>
public sealed class AdPanel : Component
{
    const float Length = 5;

    Label txtSeconds = null!;
    Image imgFill = null!;
    Action<bool> closed = null!;
    double start;

    /// <param name="closed">Called once, with true when the player waited to the end.</param>
    public static AdPanel Open(Action<bool> closed)
    {
        var canvas = Canvas.Make(nameof(AdPanel));
        canvas.Order = PopupOrder.AdPanel;
        canvas.IsOnTop = true;
        var panel = Templates.Build<AdPanel>(canvas.Object);
        panel.closed = closed;
        return panel;
    }

    public void OnClickClose() => Close(isWatched: false);

    protected override void Enabled()
    {
        start = Time.RealTotal;
        InputManager.AddEscapeStack(Object, OnClickClose);
    }

    protected override void Disabled() => InputManager.RemoveEscapeStack(Object);

    protected override void Update()
    {
        float passed = (float)(Time.RealTotal - start);
        imgFill.Share = Math.Min(1, passed / Length);
        txtSeconds.Text = Math.Ceiling(Math.Max(0, Length - passed)).ToString();
        if (passed >= Length) Close(isWatched: true);
    }

    void Close(bool isWatched)
    {
        Object.Parent!.DestroyNow();
        closed(isWatched);
    }
}
