using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>
/// A pooled icon that flies from a view position to an element on any canvas, following it if it moves. It is drawn above all popups and
/// runs on real time.
/// </summary>
public sealed class FlyingIcon : Component
{
    const string PoolName = "Flying icons";
    const int AbovePopups = 30000;
    const float BurstTime = .3f, WayTime = .45f, Size = 64;
    const float ShortestBurst = 50, LongestBurst = 130, Stagger = .05f;

    Vector2 start, burst, last;
    Rect? goal;
    Action? arrived;
    float time;

    /// <summary>Sends several icons in quick succession. The last callback runs when the last icon lands.</summary>
    public static void Send(Picture picture, Vector2 from, Rect goal, int count = 1, Action? eachArrived = null)
    {
        var pool = Pools.Of(PoolName);
        if (!pool.Knows(PoolName)) pool.AddTemplate(PoolName, Make);
        var sheet = pool.Node.Children.Count > 0 && pool.Node.Children[0].Rect?.Canvas is { } known ? known : MakeSheet(pool.Node);
        for (int i = 0; i < count; i++) pool.Spawn<FlyingIcon>(PoolName, sheet.Object).Begin(picture, from, goal, -i * Stagger, eachArrived);
    }

    static Canvas MakeSheet(SceneObject pool)
    {
        var sheet = Canvas.Make(PoolName, pool);
        sheet.Order = AbovePopups;
        sheet.IsOnTop = true;
        sheet.Object.SetFirst();
        return sheet;
    }

    static SceneObject Make(string name)
    {
        var made = new SceneObject(name);
        made.Add<Rect>().Size = new Vector2(Size);
        made.Add<Image>().KeepsAspect = true;
        made.Add<FlyingIcon>();
        return made;
    }

    void Begin(Picture picture, Vector2 from, Rect to, float delay, Action? then)
    {
        Get<Image>()!.Picture = picture;
        (start, goal, arrived, time) = (from, to, then, delay);
        last = Center(to);
        float angle = Dice.Looks.Next(0, MathF.Tau);
        burst = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Dice.Looks.Next(ShortestBurst, LongestBurst);
        Place();
    }

    protected override void Update()
    {
        time += Time.RealDelta;
        Place();
        if (time < BurstTime + WayTime) return;

        var then = arrived;
        (goal, arrived) = (null, null);
        Pools.Of(PoolName).Return(Object);
        if (then is not null) Guard.Run(then);
    }

    void Place()
    {
        // If the goal is destroyed or hidden, fly to its last position.
        if (goal != null && goal.Object.IsActive) last = Center(goal);
        float open = Ease.OutCubic.At(Math.Clamp(time / BurstTime, 0, 1)), way = Ease.InCubic.At(Math.Clamp((time - BurstTime) / WayTime, 0, 1));
        var place = Vector2.Lerp(start + burst * open, last, way);
        Object.WorldPosition = new Vector3(place, 0);
        Object.Scale = new Vector3(open * (1 - way * .4f));
    }

    static Vector2 Center(Rect rect) => rect.InWorld.Center;
}
