namespace Thornvale.Game.Battle.Units;

/// <summary>Tells code of an animated thing of the interface when its motion begins and ends, each once.</summary>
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
        var call = callback;
        callback = null;
        call?.Invoke();
    }
}
