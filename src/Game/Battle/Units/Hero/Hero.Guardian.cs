using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>Summoning the guardian.</content>
public sealed partial class Hero
{
    const int CrowdForSlowMotion = 4;
    const float SlowMotion = .05f;

    public async GameTask UseGuardianSkill()
    {
        if (InGameManager.Hero?.Module<HeroGuardianModule>() is not { GuardianSkill: { } skill } guardian || !skill.CanSkillUse()) return;
        if (InGameManager.Battle is { HasRemarks: true }) InGameUI.CutScene?.PlayGuardian();
        guardian.ResetGuardianGauge();
        PlayerSettings.GuardianCalls.Value++;
        ContentUnlockSystem.CheckCondition(true);
        var battle = InGameManager.Battle;
        await SkillStop();
        // A summon ends with its battle: the next one has a gauge of its own, and may be scored.
        if (InGameManager.Battle == battle && guardian.GuardianSkill is { } called) _ = called.Play();
    }

    /// <summary>Plays one real second of slow motion before a summon, if enough enemies are alive.</summary>
    public async GameTask SkillStop()
    {
        if (UnitSpawner.ListAlivedEnemy.Count < CrowdForSlowMotion) return;
        var battle = InGameManager.Battle;
        FXManager.PoolSpawnFx(ePoolFXType.FX_Guardian_Start, .3f).WorldPosition = PlaceOf(EffectAnchor);
        try
        {
            Anim?.ChangeSortLayerSkillReady();
            InGameUI.ShowHideSkillDimmed(true);
            TimeManager.SetMultTimeScale(SlowMotion);
            await Wait.RealSeconds(1);
        }
        finally
        {
            if (InGameManager.Battle == battle) TimeManager.SetMultTimeScale(1);
            InGameUI.ShowHideSkillDimmed(false);
            Anim?.ChangeSortLayerCharacter();
        }
    }
}
