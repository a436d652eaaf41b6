namespace Thornvale.Game.Ui.Battle;

/// <summary>The short cut-ins of a battle. There are none yet.</summary>
public sealed partial class CutSceneController : Component
{
    public void PlayGuardian() { }

    public void PlayBoss(int stageId, string bossName, string bossSubName, eBossCutSceneType type) { }

    public void PlayerStageClear() { }
}
