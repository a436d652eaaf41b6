namespace Thornvale.Game.Ui.Widgets;

/// <summary>Moves an element of the lobby up, out of the way of the guild's chat strip.</summary>
public sealed class UILayoutAdjusterByChat : Component
{
    static readonly List<UILayoutAdjusterByChat> all = [];

    Vector2? originPos;

    static UILayoutAdjusterByChat() => StaticState.ResetBy(static () => Strip = null);

    /// <summary>Set by the lobby, if it has one.</summary>
    public static Rect? Strip { get; set; }

    /// <summary>The strip has come or gone.</summary>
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
