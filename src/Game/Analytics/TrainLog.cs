namespace Thornvale.Game.Analytics;

/// <summary>All levels of one training that were bought while its list was open.</summary>
public sealed record TrainLog(string id, int prevLevel, int currLevel, int upCount, long consumeAmount);
