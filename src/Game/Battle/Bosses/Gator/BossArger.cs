namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gator. It has no entrance, so its escort survives.</summary>
[BossTemplate("Arger", Figure = "gator")]
public sealed class BossArger : StageBoss
{
    protected override string Key => "ARGER";
    protected override eBossCutSceneType CutScene => eBossCutSceneType.NONE;
}
