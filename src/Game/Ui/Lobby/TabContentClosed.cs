namespace Thornvale.Game.Ui.Lobby;

/// <summary>The page of a tab whose feature is still to come: a closed door, and what will be behind it.</summary>
public sealed class TabContentClosed : TabContentBase
{
    Label txtPromise = null!;

    protected override void Enabled() => txtPromise.TextLocalize($"TabContentClosed_{Type}");
}
