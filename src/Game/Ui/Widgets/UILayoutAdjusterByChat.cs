namespace Thornvale.Game.Ui.Widgets;

/// <summary>Moves a lobby element up by the height of the guild chat strip while that is shown.</summary>
public sealed class UILayoutAdjusterByChat : Component
{
    static readonly List<UILayoutAdjusterByChat> all = [];

    Vector2? originPos;

    static UILayoutAdjusterByChat() => StaticState.ResetBy(static () => Strip = null);

    /// <summary>Set by the lobby, if it has one.</summary>
    public static Rect? Strip { get; set; }

    /// <summary>Call when the strip is shown or hidden.</summary>
    public static void UpdateAll()
    {
        foreach (var adjuster in all) adjuster.UpdatePos();
    }

    protected override void Enabled()
    {
        all.Add(this);
        UpdatePos();
    }

    protected override void Disabled() => all.Remove(this);

    public void UpdatePos()
    {
        var rect = Object.Rect!;
        originPos ??= rect.AnchoredPosition;
        rect.AnchoredPosition = originPos.Value + new Vector2(0, Strip is { Object.IsActive: true } ? Strip.Height : 0);
    }
}
