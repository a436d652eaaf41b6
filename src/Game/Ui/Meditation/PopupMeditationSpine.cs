/*
 * Animates the figure through one cancellable loop, UpdateSpine, which once a second either keeps
 * the idle motion going or plays a fidget. _idleState holds the motion to fall back to, and
 * CheckState swaps it when the training state changes. A reaction cancels the loop, and the
 * completed motion starts it again through StartSpine.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Meditation;

namespace Thornvale.Game.Ui.Meditation;

/// <summary>The meditating figure. It idles, concentrates while a training runs, and reacts to plays on the board.</summary>
public sealed class PopupMeditationSpine : Component
{
    /// <summary>
    /// A draw from 0 to 9,999 fidgets when it is below 2,000, which is one second in five on
    /// average.
    /// </summary>
    const int FidgetChance = 2000, Certain = 10_000;

    /// <summary>The names are those of the figure's motions.</summary>
    public enum eMeditationAnim { Concentrate = 0, Default_Idle = 1, Default_Idle_2 = 2, Fail = 3, Good = 4 }

    FigureView spine = null!;

    eMeditationAnim _idleState = eMeditationAnim.Default_Idle;

    public void Init()
    {
        InitSpine();
        Subscribe(MeditationSystem.OnTrainStateUpdated, CheckState);
        // Picks up the state as it is now, since the subscription only reports later changes. If
        // the idle motion already fits, the loop just started is left alone.
        CheckState();
    }

    public void InitSpine()
    {
        spine.Puppet.HasShadow = false;
        spine.Puppet.Stop();
        _ = UpdateSpine();
    }

    public async GameTask UpdateSpine()
    {
        this.RefreshTaskToken();
        var token = this.GetTaskToken();
        Idle();
        while (IsRunning && !await Wait.Seconds(1, token).OrCancel)
        {
            if (Dice.Looks.Next(Certain) < FidgetChance) PlayOnce(eMeditationAnim.Default_Idle_2);
            else Idle();
        }
    }

    public void StartSpine() => _ = UpdateSpine();

    public void SetGood() => React(eMeditationAnim.Good);

    [PublicAPI]
    public void SetFail() => React(eMeditationAnim.Fail);

    public void CheckState()
    {
        var idle = MeditationSystem.IsTrainingFull ? eMeditationAnim.Concentrate : eMeditationAnim.Default_Idle;
        if (idle == _idleState) return;
        _idleState = idle;
        _ = UpdateSpine();
    }

    protected override void Disabled() => this.CancelAllTokensFor();

    /// <summary>Does not restart a running loop, which would make the animation jump once a second.</summary>
    void Idle()
    {
        if (spine.Puppet.Playing != _idleState.ToEnumString()) spine.Puppet.Play(_idleState.ToEnumString(), loop: true);
    }

    void React(eMeditationAnim reaction)
    {
        if (!IsRunning) return;
        // Without this the loop's next tick would call Idle, which replaces any motion other than
        // the idle one, and cut the reaction short.
        this.CancelAllTokensFor();
        PlayOnce(reaction);
    }

    void PlayOnce(eMeditationAnim motion)
    {
        spine.Puppet.Play(motion.ToEnumString());
        Subscribe(spine.Puppet.Completed, StartSpine);
    }
}
