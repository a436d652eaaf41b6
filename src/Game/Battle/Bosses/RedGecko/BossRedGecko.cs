/*
 * Plays the gecko's entrance behind a blackout. AddEntrance darkens the front, lets
 * KillEnemyInDark stun and slash the escort from 1 s on, reveals the boss and kills the escort at
 * 2.5 s, then lifts the dark and taunts. Dim makes the camera smoothing hard, and the last step
 * sets it back. Created adds the tail spot on which the tail strike hangs its flare.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The red gecko. Its entrance blacks out the field, slashes the escort one by one, then reveals the boss.</summary>
public sealed class BossRedGecko : StageBoss
{
    const string TailSpot = "tail";
    const float DimTime = .5f, SlashTime = 1;

    public SceneObject TrTailRoot { get; private set; } = null!;

    public override Color ShoutColor { get; } = new(1, .3f, .2f);
    protected override string Key => "RED_GECKO";
    protected override SFX Cry => SFX.BOSS_REDGECKO_VOX;
    protected override string SpeechKey => "RED GECKO";
    protected override float LockTime => 4.2f;

    /// <summary>Slashes and freezes the enemies one by one. They die later, when the boss appears.</summary>
    public async GameTask KillEnemyInDark()
    {
        var token = this.GetTaskToken();
        // A copy, because the method waits between slashes and the spawner's list may change
        // meanwhile.
        List<UnitBase> alive = [.. UnitSpawner.ListAlivedEnemy];
        foreach (var unit in alive)
        {
            // Checked at each enemy's turn, as it may have died during the waits. A skipped one
            // costs no time.
            if (unit is not { UnitType: eUnitType.ENEMY, Death: false, Anim: { } view }) continue;
            view.PlayerCustomAnim(view.StunName, true, 0);
            view.ShowFlash();
            SkillFx.Show(ePoolFXType.FX_SlashRapier1, unit.EffectAnchor!.WorldPosition, EffectTime);
            SoundManager.PlaySFX(SFX.sfx_common_slash_1);
            CameraManager.VibrateCamera(eCameraVibrate.WEAK);
            // Four enemies are slashed .25 s apart. However many there are, the waits add up to no
            // more than SlashTime, so a start at 1 s ends by about 2 s, before StepOut at 2.5 s.
            await Wait.Seconds(SlashTime / alive.Count, token);
        }
    }

    protected override void Created() => TrTailRoot = AddSpot(TailSpot);

    protected override void AddEntrance(Sequence steps) => steps
        .Call(Dim)
        .CallAt(1, () => _ = KillEnemyInDark())
        .CallAt(2.5f, StepOut)
        .CallAt(3.5f, static () => BGManager.SetBlackOutFrontBG(false, DimTime))
        .CallAt(4, Taunt)
        .Call(static () => CameraManager.SetSmooth(eCameraSmooth.ORIGIN));

    void Dim()
    {
        BGManager.SetBlackOutFrontBG(true, DimTime);
        WatchBoss();
        CameraManager.SetSmooth(eCameraSmooth.HARD);
    }

    /// <summary>
    /// The front is still blacked out here; the sequence begins to clear it a second later.
    /// </summary>
    void StepOut()
    {
        Body.SetActive(true);
        UpdateDirection();
        SkillFx.Show(ePoolFXType.FX_RedGecko_Active_Ready, EffectAnchor!.WorldPosition, EffectTime);
        CameraManager.VibrateCamera(eCameraVibrate.STRONG);
        KillAllEnemy();
    }
}
