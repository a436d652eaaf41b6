/*
 * Lets a gold-dungeon enemy stroll in its idle state and fly off when it dies. Entering idle
 * starts a task that picks a new direction every one to three seconds, and UpdateIdleState moves
 * along it. Entering death picks the flight direction and starts a second task, which shows the
 * coins, waits and then moves the unit each frame. Both tasks take their runs from the same
 * sequences object, and Clear ends it.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The state machine of gold-dungeon enemies. They wander instead of fighting, and on death burst into coins and fly off.
/// </summary>
public sealed class EnemyGoldFSMModule : EnemyFSMModule
{
    public const float STANDBY_MOVE_SPEED_MULT = 1.2f;

    const float FlightPace = 10, FlightSpread = 20, EffectTime = 3;
    const int ChanceOfLine = 15;

    readonly Restartable sequences = new();
    Vector3 standbyMovingDirection, movingDirection, deathDirection;

    public override void Init(UnitBase unit)
    {
        // The stroll happens in the idle state, so idle has to look like walking. It is set ahead
        // of the base Init, which already enters that state.
        unit.Anim!.idleName = unit.Anim.moveName;
        base.Init(unit);
        // This discards the direction that the base Init has just picked, so a new enemy stands still until the next pick.
        standbyMovingDirection = movingDirection = deathDirection = Vector3.Zero;
        unit.SetCollider(true);
    }

    public override void Clear()
    {
        base.Clear();
        sequences.End();
    }

    public void ReflectDirection() => movingDirection = -movingDirection;

    protected override void EnterIdleState() => _ = RandomIdleDirection();

    protected override void UpdateIdleState()
    {
        if (StateLocked) return;
        unit.SetCurPlayingSkill(null);
        unit.Anim?.SetFlip(standbyMovingDirection.X < 0);
        Move(standbyMovingDirection * (GetDefaultMoveSpeed() * STANDBY_MOVE_SPEED_MULT));
    }

    /// <summary>These enemies never chase the hero.</summary>
    protected override void UpdateMoveState() { }

    protected override void EnterDeathState()
    {
        var hero = InGameManager.Hero!.Position;
        float spread = Dice.Rules.Next(-FlightSpread, FlightSpread);
        if (IsInBattle)
        {
            // Direction points at the hero and the minus turns it into flight: with the hero
            // toward +x the enemy leaves toward -x, up to 20 degrees to either side. If both stand
            // on the same spot the direction is zero.
            deathDirection = -Ground.Turned(Ground.Direction(unit.Position, hero), spread) with { Y = 0 };
            CreateDialogue();
        }
        else
        {
            // Outside battle only the side counts: with the hero at x 2 and the enemy at x 5 it
            // flies toward +x, and at equal x toward -x.
            deathDirection = Ground.Turned(hero.X < unit.Position.X ? Vector3.UnitX : -Vector3.UnitX, spread);
            unit.SetCollider(false);
        }
        _ = DoDeathProcess();
    }

    /// <summary>The flight is driven by the task that the death starts.</summary>
    protected override void UpdateDeathState() { }

    async GameTask RandomIdleDirection()
    {
        var run = sequences.Begin(this);
        while (!unit.Death)
        {
            // Direction scales the random point to length 1, so the roll decides where the enemy
            // strolls, not how fast.
            standbyMovingDirection = Ground.Direction(Vector3.Zero, new Vector3(Dice.Rules.Next(-1f, 1f), 0, Dice.Rules.Next(-1f, 1f)));
            if (!await run.Seconds(Dice.Rules.Next(1f, 3f))) return;
        }
    }

    async GameTask DoDeathProcess()
    {
        var run = sequences.Begin(this);
        FXManager.PoolSpawnFx(ePoolFXType.FX_Sloth_Gold_Coins, EffectTime).WorldPosition = unit.Position;
        SoundManager.PlaySFX(nameof(ePoolFXType.FX_Sloth_Gold_Coins));
        if (!await run.Seconds(.5)) return;
        unit.Anim?.PlayerCustomAnim(nameof(eAnimKey.Death), true, 1);
        // The flight has no length of its own; it lasts until the unit leaves the death state or
        // the run ends.
        while (State == eUnitState.DEATH)
        {
            unit.Anim?.SetFlip(deathDirection.X < 0);
            unit.Object.CustomMove(deathDirection * FlightPace);
            // A forced move would compete with the flight for the position, so it is cancelled
            // every frame.
            unit.CancelForceMove();
            if (!await run.EndOfFrame()) return;
        }
    }

    public void CreateDialogue()
    {
        // Rolls 0 to 14 of 100 give a spoken line for one second, the other 85 a short exclamation
        // mark.
        bool isLine = Dice.Looks.Next(100) < ChanceOfLine;
        FXSpeechBubble.Say(isLine ? SpecCall.GetRandomLocalize("R_GoldDungeon_Dialogue_") : "!", isLine ? 1 : .4f,
            isLine ? eSpeechBubbleType.NORMAL : eSpeechBubbleType.SURPRISE, eSpeechBubbleSpeakerType.NORMAL, unit.DialogueAnchor,
                eSpeechBubbleOrderLevel.ONE);
    }
}
