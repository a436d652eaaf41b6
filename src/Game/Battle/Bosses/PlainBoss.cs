namespace Thornvale.Game.Battle.Bosses;

/// <summary>Fights with what the game data give him, without a show of his own.</summary>
public sealed class PlainBoss : StageBoss
{
    protected override string Key => "ARGER";
    protected override eBossThumbnailType Thumbnail => eBossThumbnailType.NONE;
}
