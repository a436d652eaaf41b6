/*
 * Holds one start and one finish callback, each run at most once per registration by the matching
 * animation event. Register them before SetTrigger, because an event that finds no callback does
 * nothing.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Units;

/// <summary>Invokes one-shot callbacks when a UI animation starts and ends.</summary>
[PublicAPI]
public sealed class AnimationEventHandler : Component
{
    Action? _onAnimationStart, _onAnimationFinish;

    public TriggerController? animator;

    public AnimationEventHandler SetTrigger(string triggerName)
    {
        animator?.SetTrigger(triggerName);
        return this;
    }

    public void SetStartAction(Action callback) => _onAnimationStart = callback;
    public void SetFinishAction(Action callback) => _onAnimationFinish = callback;

    public void OnEventAnimationStart() => RunOnce(ref _onAnimationStart);
    public void OnEventAnimationFinish() => RunOnce(ref _onAnimationFinish);

    protected override void Created() => animator ??= Get<TriggerController>();

    static void RunOnce(ref Action? callback)
    {
        // Clearing the field before the call lets a callback register its successor, which
        // clearing afterwards would erase.
        var call = callback;
        callback = null;
        call?.Invoke();
    }
}
