using Thornvale.Engine.Timelines;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Plays a story's cut scenes one after another, each with its own set of scene objects.</summary>
public sealed class TimelineController : Component
{
    int _curIdx = -1;

    public TimelinePlayer director { get; set; } = null!;
    public List<Timeline> listTimeline { get; } = [];

    /// <summary>Entry i is shown from the start of timeline i to the start of the next.</summary>
    public List<SceneObject> listGoTimelineSet { get; } = [];

    /// <summary>The current timeline was quit or has reached its end.</summary>
    public bool IsDone { get; private set; }

    public bool Valid => director is { Timeline: not null };

    public void Init()
    {
        foreach (var set in listGoTimelineSet) set.SetActive(false);
        director.Ended += QuitTimeline;
    }

    public void EquipAndPlayNextTimeline()
    {
        if (++_curIdx >= listTimeline.Count) return;
        director.Stop();
        for (int i = 0; i < listGoTimelineSet.Count; i++) listGoTimelineSet[i].SetActive(i == _curIdx);
        director.Scope = listGoTimelineSet.ElementAtOrDefault(_curIdx);
        if (director.Scope?.GetBelow<Camera>() is { } camera) CameraManager.SetMainCam(camera);

        director.Play(listTimeline[_curIdx]);
        director.Speed = 1;
        IsDone = false;
    }

    public void PauseTimeline()
    {
        if (Valid) director.Pause();
    }

    public void ResumeTimeline()
    {
        if (Valid) director.Play();
    }

    public void QuitTimeline()
    {
        if (!Valid) return;
        director.Pause();
        IsDone = true;
    }
}
