using JetBrains.Annotations;

namespace Thornvale.Game.Common;

public static partial class Utils
{
    const string BounceTween = "BounceObject", TextTween = "TextTween";

    /// <summary>Aborts the run, if any, and clears the reference.</summary>
    [PublicAPI]
    public static void ClearRun(ref Run? run)
    {
        run?.Abort();
        run = null;
    }

    /// <summary>Scales the object and back in real time. A new call replaces a running bounce.</summary>
    public static void TweenBounceObject(SceneObject target, float value)
    {
        Tweens.Sequence()
            .Append(Tweens.Number(target, target.Scale.X, value, .05f, SetScale))
            .Append(Tweens.Number(target, value, 1, .05f, SetScale))
            .Tween.Replaces(new TweenId(BounceTween, target.Id)).RealTime();
    }

    /// <summary>Animates the label from one number to the other in real time, with <paramref name="endString"/> appended.</summary>
    [PublicAPI]
    public static void TweenTextValue(Label text, long cur, long goal, string endString, float tweenTime)
    {
        var id = new TweenId(TextTween, text.Object.Id);
        Tweens.Count(text, cur, goal, tweenTime, (label, value) => label.Write((long)value, unit: endString)).Replaces(id).RealTime();
    }

    /// <summary>The layout is final when this returns.</summary>
    public static void ForceLayoutRebuild(Rect? rect)
    {
        if (rect is { IsRunning: true }) rect.Rebuild();
    }

    /// <summary>Resizes a list of cells by spawning from and returning to the UI pool.</summary>
    public static void SetCellListSize<T>(List<T> list, int amount, SceneObject root, ePoolUIType uiType) where T : Component
    {
        var pool = Pools.Of(ePoolType.UI.ToEnumString());
        while (list.Count > amount)
        {
            pool.Return(list[^1].Object);
            list.RemoveAt(list.Count - 1);
        }
        while (list.Count < amount) list.Add(pool.Spawn<T>(uiType.ToEnumString(), root));
    }

    /// <param name="removeTime">Seconds of game time until it returns to the pool; -1 for never.</param>
    [PublicAPI]
    public static SceneObject PoolSpawn(string category, string name, float removeTime = -1)
    {
        var pool = Pools.Of(category);
        var spawned = pool.Spawn(name);
        spawned.Scale = Vector3.One;
        int life = spawned.SpawnNumber;
        if (removeTime > -1) Run.After(removeTime, ReturnIfSameLife);
        return spawned;

        void ReturnIfSameLife()
        {
            if (spawned.SpawnNumber == life && pool.IsWorking(spawned)) pool.Return(spawned);
        }
    }

    [PublicAPI]
    public static T IfNullDo<T>(ref T? value, Func<T> factory) => value ??= factory();

    /// <summary>Adds with saturation instead of overflow.</summary>
    public static long AddUpToMax(long a, long b) => long.CreateSaturating((Int128)a + b);

    static void SetScale(SceneObject target, float scale) => target.Scale = new Vector3(scale);
}
