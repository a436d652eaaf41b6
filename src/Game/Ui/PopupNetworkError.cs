namespace Thornvale.Game.Ui;

/// <summary>Trouble with the network or the servers. It has no look yet.</summary>
public sealed partial class PopupNetworkError : PopupBase
{
    /// <summary>From its opening until its closing has ended.</summary>
    public static bool IsOpening => false;

    public void SetDetailedDesc(string str) { }
    public void SetButtonTextRetry() { }
    public void SetButtonTextConfirm() { }
    public void SetButtonTextExit() { }
    public void SetButtonCallback(Action action) { }

    /// <summary>Presses the button by itself after so many seconds.</summary>
    public void SetRetryTimer(int timeSec, int curAutoRetryCount, int totalAutoRetryCount) { }

    public void SetRetryFail(int totalAutoRetryCount) { }
}
