namespace Thornvale.Game.Ui.Lobby;

/// <summary>Moves, shrinks or hides its element while a page is open, to leave room for the battle.</summary>
public sealed class HideWhilePageOpen : Component
{
    const float GlideTime = .1f, NearEnough = .001f;

    Vector3 home;
    SmoothDamp glide;
    float share;

    // Set by the template: the pose while a page is open.
    float risesBy = 0, shiftsBy = 0, shrinksTo = 1;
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
        if (risesBy != 0 || shiftsBy != 0) Object.Position = home + new Vector3(shiftsBy, risesBy, 0) * share;
        if (shrinksTo != 1) Object.Scale = new Vector3(float.Lerp(1, shrinksTo, share));
        if (!vanishes) return;
        var group = Object.GetOrAdd<Group>();
        (group.Alpha, group.TakesTouches) = (1 - share, share < .5f);
    }
}
