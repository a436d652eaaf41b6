using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gator. It has no entrance sequence, only a ground burst at its spawn, so its escort survives.</summary>
[BossTemplate("Arger", Figure = "gator")]
public sealed class BossArger : StageBoss
{
    protected override string Key => "ARGER";
    protected override SFX Cry => SFX.BOSS_GATOR_VOX;
    protected override eBossThumbnailType Thumbnail => eBossThumbnailType.ARGER;

    public override void Init()
    {
        base.Init();
        if (!isControlBattleEnvironment) return;
        Slam(eCameraVibrate.STRONG);
        SoundManager.PlaySFX(Cry);
    }
}
