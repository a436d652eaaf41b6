using Thornvale.Engine.Timelines;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The settings of one clip of a cut-scene track.</summary>
public abstract class CustomePlayableBehaviour
{
    internal CustomePlayableBehaviour Copy() => (CustomePlayableBehaviour)MemberwiseClone();
}

/// <summary>A clip whose row in the timeline file sets the fields of its behaviour. Each play gets a copy.</summary>
public abstract class CustomClip<TBehaviour> : TimelineClip where TBehaviour : CustomePlayableBehaviour, new()
{
    public TBehaviour template { get; } = new();

    protected override object Settings => template;

    protected override object Start(TimelinePlayer player) => template.Copy();
}

public abstract class CustomTrack<TClip, TMixer> : TimelineTrack where TClip : TimelineClip, new() where TMixer : TimelineMixer, new()
{
    public override TimelineClip CreateClip() => new TClip();

    public override TimelineMixer CreateMixer() => new TMixer();
}

/// <summary>
/// Turns the evaluation of each frame into clip events: awake on a clip's first active frame, start on its second, update on the later
/// ones, and end on the first frame without any active clip, so not between clips that touch.
/// </summary>
/// <typeparam name="T">The component of the object that the track is bound to.</typeparam>
public abstract class CustomMixerBehaviour<T> : TimelineMixer where T : class
{
    const int None = -1;

    int _curPlayingInput = None;
    bool _isAwaked;

    protected T? baseObject { get; private set; }

    protected virtual void OnEveryClipDisabled() { }
    protected virtual void OnClipAwake(CustomePlayableBehaviour clip) { }
    protected virtual void OnClipStart(CustomePlayableBehaviour clip) { }
    protected virtual void OnClipUpdate(CustomePlayableBehaviour clip, float normalizedTime) { }
    protected virtual void OnEnd(CustomePlayableBehaviour clip) { }

    protected override void Evaluate()
    {
        baseObject = Target?.Get<T>();
        bool isAnyActive = false;
        for (int i = 0; i < Inputs.Count; i++)
        {
            if (Inputs[i].Weight == 0) continue;
            isAnyActive = true;
            Advance(i);
        }
        if (isAnyActive) return;

        if (_curPlayingInput == None) OnEveryClipDisabled();
        else OnEnd(ClipAt(_curPlayingInput));
        (_isAwaked, _curPlayingInput) = (false, None);
    }

    void Advance(int index)
    {
        if (index == _curPlayingInput)
        {
            OnClipUpdate(ClipAt(index), Inputs[index].Time / Inputs[index].Length);
            _isAwaked = false;
        }
        else if (_isAwaked)
        {
            _curPlayingInput = index;
            OnClipStart(ClipAt(index));
        }
        else
        {
            OnClipAwake(ClipAt(index));
            _isAwaked = true;
        }
    }

    CustomePlayableBehaviour ClipAt(int index) => (CustomePlayableBehaviour)Inputs[index].Behaviour;
}
