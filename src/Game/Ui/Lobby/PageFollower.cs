namespace Thornvale.Game.Ui.Lobby;

/// <summary>Something that glides into another state while a page of the bottom bar is open, and back when it closes.</summary>
public abstract class PageFollower : Component
{
    const float GlideTime = .1f, NearEnough = .001f;

    Glide glide;
    float share;

    /// <param name="share">0 without a page, 1 with one.</param>
    protected abstract void Follow(float share);

    protected override void Update()
    {
        float goal = LobbyUI.IsTabClosed ? 0 : 1;
        if (share == goal) return;
        share = glide.Next(share, goal, GlideTime, Time.RealDelta);
        if (MathF.Abs(goal - share) < NearEnough) share = goal;
        Follow(share);
    }
}

/// <summary>Moves the picture of the camera beside it up, so that the hero is seen above the page.</summary>
public sealed class FightLifter : PageFollower
{
    const float Height = 280;

    protected override void Follow(float share) => Get<Camera>()!.Lift = Height * share;
}

/// <summary>An element that leaves to the fight what little room there is above the page.</summary>
public sealed class RoomMaker : PageFollower
{
    Vector3 home;

    // What the template sets: how it stands while a page is open.
    float risesBy = 0, shrinksTo = 1;
    bool vanishes = false;

    protected override void Created() => home = Object.Position;

    protected override void Follow(float share)
    {
        Object.Position = home + Vector3.UnitY * risesBy * share;
        Object.Scale = new Vector3(float.Lerp(1, shrinksTo, share));
        if (!vanishes) return;
        var group = Object.GetOrAdd<Group>();
        (group.Alpha, group.TakesTouches) = (1 - share, share < .5f);
    }
}
