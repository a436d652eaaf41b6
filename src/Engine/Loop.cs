using Thornvale.Engine.Drawing;
using Thornvale.Engine.Effects;
using Thornvale.Engine.Figures;
using Thornvale.Engine.Input;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Screens;
using Thornvale.Engine.Sounds;
using Thornvale.Engine.Space;
using Thornvale.Engine.Storage;
using Thornvale.Engine.Timelines;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine;

/// <summary>The phases of a frame, in order.</summary>
public enum Phase
{
    Input,
    Update,
    Waits,
    Routines,
    Tweens,
    Timelines,
    Figures,
    Late,
    Layout,
    Draw,
    EndOfFrame,
    Destruction,
}

/// <summary>
/// One running world: its objects, time and schedulers. The newest loop is <see cref="Current"/>, which the static facades
/// (<see cref="Time"/>, <see cref="Wait"/>, <see cref="Tweens"/>, ...) use.
/// </summary>
public sealed class Loop : IDisposable
{
    /// <summary>The fixed simulation rate. Rules that change a value per frame rely on it.</summary>
    public const int FramesPerSecond = 60;

    static Loop? current;

    readonly List<Action>[] steps;
    readonly ContentFolder? content;
    readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;
    readonly Loop? loopBefore = current;
    Action? flush;
    double nextFlush;

    public Loop(LoopSettings? settings = null)
    {
        settings ??= new LoopSettings();
        current = this;
        Files = settings.Files;
        Clock = settings.Clock; // First, because loading the preferences may log, and log lines carry the time.
        Preferences = new PreferenceStore(settings.Files);
        content = settings.Content;
        Rendering = new Rendering(content, Time);
        Sounds = new SoundPlayer(() => Content, Time);
        Context = new LoopContext();
        SynchronizationContext.SetSynchronizationContext(Context);
        steps = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];

        On(Phase.Input, Pointers.Step);
        On(Phase.Input, Keys.Step);
        On(Phase.Input, Touches.Step);
        On(Phase.Update, Scene.Update);
        On(Phase.Waits, Context.Drain);
        On(Phase.Waits, () => Waits.Resume(endOfFrame: false));
        On(Phase.Routines, () => Routines.Step(endOfFrame: false));
        On(Phase.Tweens, Tweening.Step);
        On(Phase.Timelines, Timelines.Step);
        On(Phase.Figures, Figures.Step);
        On(Phase.Late, Scene.LateUpdate);
        On(Phase.Late, Collisions.Step);
        On(Phase.Late, Effects.Sort);
        On(Phase.Late, Sounds.Step);
        On(Phase.Layout, Layouts.Flush);
        On(Phase.Draw, Rendering.Draw);
        On(Phase.EndOfFrame, () => Waits.Resume(endOfFrame: true));
        On(Phase.EndOfFrame, () => Routines.Step(endOfFrame: true));
        On(Phase.Destruction, Scene.Sweep);
        On(Phase.Destruction, TaskCore.SweepFinished);
    }

    public static Loop Current => current ?? throw new InvalidOperationException("No loop is running: create a Loop first.");

    public static bool IsRunning => current is not null;

    public Scene Scene { get; } = new();
    public GameTime Time { get; } = new();
    public AppLifecycle App { get; } = new();
    public WaitQueue Waits { get; } = new();
    public RoutineQueue Routines { get; } = new();
    public TweenEngine Tweening { get; } = new();
    public CollisionWorld Collisions { get; } = new();
    public PointerState Pointers { get; } = new();
    public KeyState Keys { get; } = new();
    public PoolRegistry Pools { get; } = new();
    public TimelineStage Timelines { get; } = new();
    public FigureStage Figures { get; } = new();
    public EffectStage Effects { get; } = new();
    public Rendering Rendering { get; }
    public TouchScreen Touches { get; } = new();
    public LayoutQueue Layouts { get; } = new();
    public TemplateLibrary Templates { get; } = new();
    public SoundPlayer Sounds { get; }
    public TimeProvider Clock { get; set; }
    public IFileStore Files { get; }
    public PreferenceStore Preferences { get; }

    /// <summary>The folder of art, figures, screens, sounds and other data.</summary>
    public ContentFolder Content => content ?? ContentFolder.Default;

    internal LoopContext Context { get; }

    /// <summary>Adds a step to a phase. Steps of one phase run in the order in which they were added.</summary>
    public void On(Phase phase, Action step) => steps[(int)phase].Add(step);

    /// <summary>
    /// Lets this thread start tasks, which then resume in frames. Any thread may run the loop, but only one at a time, and the host may have
    /// installed a context of its own.
    /// </summary>
    public void Enter()
    {
        if (SynchronizationContext.Current != Context) SynchronizationContext.SetSynchronizationContext(Context);
    }

    /// <summary>Runs one frame. Drawing can be skipped to catch up when rendering is slower than the simulation.</summary>
    public void Step(float seconds = 1f / FramesPerSecond, bool draw = true)
    {
        Enter();
        // Frames after a pause only finish pending work. What the game earned in them would miss the last save.
        Time.Advance(seconds, holdsGameTime: App.IsPaused);
        for (var phase = Phase.Input; phase <= Phase.Destruction; phase++)
        {
            if (phase == Phase.Draw && !draw) continue;
            var parts = steps[(int)phase];
            for (int i = 0; i < parts.Count; i++) Guard.Run(parts[i]);
        }
        // Flush periodically: a crash then loses no setting, and a slider does not write to disk in every frame.
        if (Time.RealTotal < nextFlush) return;
        nextFlush = Time.RealTotal + 1;
        Guard.Run(flush ??= Preferences.Flush);
    }

    /// <summary>Blocks until another thread posts work to the loop, or until the time-out.</summary>
    public void WaitForWork(TimeSpan atMost) => Context.Await(atMost);

    /// <summary>Runs frames for a number of seconds of the loop's real time.</summary>
    public void Run(float seconds)
    {
        int frames = (int)MathF.Round(seconds * FramesPerSecond);
        for (int i = 0; i < frames; i++) Step();
    }

    public void Dispose()
    {
        Templates.Close();
        Scene.Clear();
        Preferences.Flush();
        if (current == this) current = loopBefore;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
    }
}

public sealed class LoopSettings
{
    public IFileStore Files { get; init; } = new MemoryFiles();
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Null for the program's own content folder.</summary>
    public ContentFolder? Content { get; init; }
}
