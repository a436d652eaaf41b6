namespace Thornvale.Game.Ui.Lobby;

/// <summary>An element that leaves to the fight what little room there is while a page of the bottom bar is open.</summary>
public sealed class HideWhilePageOpen : Component
{
    const float GlideTime = .1f, NearEnough = .001f;

    Vector3 home;
    Glide glide;
    float share;

    // What the template sets: how it stands while a page is open.
    float risesBy = 0, shrinksTo = 1;
    bool vanishes = false;

    static float Goal => LobbyUI.IsTabClosed ? 0 : 1;

    protected override void Created() => home = Object.Position;

    protected override void Enabled()
    {
        if (share != Goal) Stand(Goal);
    }

    protected override void Update()
    {
        if (share == Goal) return;
        float next = glide.Next(share, Goal, GlideTime, Time.RealDelta);
        Stand(MathF.Abs(Goal - next) < NearEnough ? Goal : next);
    }

    void Stand(float at)
    {
        share = at;
        if (risesBy != 0) Object.Position = home + Vector3.UnitY * risesBy * share;
        if (shrinksTo != 1) Object.Scale = new Vector3(float.Lerp(1, shrinksTo, share));
        if (!vanishes) return;
        var group = Object.GetOrAdd<Group>();
        (group.Alpha, group.TakesTouches) = (1 - share, share < .5f);
    }
}
