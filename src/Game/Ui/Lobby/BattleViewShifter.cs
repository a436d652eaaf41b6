using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>While a page is open it moves the picture of the camera beside it up, so that the hero stands just above the page.</summary>
public sealed class BattleViewShifter : Component
{
    /// <summary>Where his feet are to be, from the lower edge of the view.</summary>
    const float AbovePage = 905;

    /// <summary>Further up the place's own lower edge would come out from behind the page.</summary>
    const float Highest = 600;

    const float GlideTime = .14f;

    Glide glide;

    protected override void Update()
    {
        var camera = Get<Camera>()!;
        float goal = 0;
        if (!LobbyUI.IsTabClosed && InGameManager.Hero is { } hero)
            goal = Math.Clamp(camera.Lift + AbovePage - camera.ToView(hero.Position with { Y = 0 }).Y, 0, Highest);
        camera.Lift = glide.Next(camera.Lift, goal, GlideTime, Time.RealDelta);
    }
}
