namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Sweeps the boss raid for the raid coins of the player's ranked score.</summary>
public sealed class SweepView_BossRaid : SweepView;
