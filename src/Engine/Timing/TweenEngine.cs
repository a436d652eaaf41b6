/*
 * Advances the running tweens once per Step and then releases those that are over. Killing or
 * finishing only marks a tween, which stays listed until the sweep at the end of Step, so
 * callbacks can kill tweens without shifting the list. Parts handed over to a sequence have left
 * the list, so Kill, KillOf and IsPlaying do not find them.
 */
namespace Thornvale.Engine.Timing;

public sealed class TweenEngine
{
    readonly List<TweenCore> running = [];

    public int Count => running.Count;

    internal TweenCore Add(TweenCore tween)
    {
        running.Add(tween);
        return tween;
    }

    /// <summary>Transfers the tween to a sequence, which then advances and releases it.</summary>
    internal void HandOver(TweenCore tween) => running.RemoveAt(running.LastIndexOf(tween));

    internal void Step()
    {
        var time = Loop.Current.Time;
        int count = running.Count;
        // Tweens started by callbacks wait for the next Step, and a hand-over can shorten the list
        // below count.
        for (int i = 0; i < Math.Min(count, running.Count); i++)
        {
            var tween = running[i];
            if (tween.IsOver) continue;
            float seconds = tween.IsRealTime ? time.RealDelta : time.Delta;
            // At time scale 0 nothing advances, not even a callback due at 0 s.
            if (seconds <= 0) continue;
            try
            {
                tween.Step(seconds);
            }
            catch (Exception error)
            {
                Log.Error($"Tween {tween.Id.Name} of {tween.Target}", error);
                tween.Kill();
            }
        }

        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (tween.IsOver) tween.Release();
            else running[kept++] = tween;
        }
        running.RemoveRange(kept, running.Count - kept);
    }

    internal void Kill(TweenId id)
    {
        // Goes backwards, so that a tween which a kill hook starts under the same id lands behind
        // i and survives. The hook may also shorten the list, hence the second test of i.
        for (int i = running.Count - 1; i >= 0; i--)
            if (i < running.Count && running[i].Id == id) running[i].Kill();
    }

    internal void KillOf(object target)
    {
        for (int i = running.Count - 1; i >= 0; i--)
            if (i < running.Count && ReferenceEquals(running[i].Target, target)) running[i].Kill();
    }

    internal bool IsPlaying(TweenId id)
    {
        foreach (var tween in running)
            if (!tween.IsOver && tween.Id == id) return true;
        return false;
    }
}
