namespace Thornvale.Game.Ui.Lobby;

/// <summary>The page of a part of the game that is still being built: a closed door that tells what will be behind it.</summary>
public sealed class TabContentClosed : TabContentBase;
