namespace Thornvale.Game.Ui.Lobby;

/// <summary>Moves the picture of the camera beside it to where the screen is free: up above an open page, down below the boss's bar.</summary>
public sealed class FightLifter : Component
{
    const float AbovePage = 280, BelowBossBar = -150, PageTime = .1f, BossTime = .5f;

    Glide glide;

    protected override void Update()
    {
        var camera = Get<Camera>()!;
        float goal = !LobbyUI.IsTabClosed ? AbovePage : InGameUI.BossBar is { IsOpen: true } ? BelowBossBar : 0;
        bool keepsUpWithPage = goal > 0 || camera.Lift > 1;
        camera.Lift = glide.Next(camera.Lift, goal, keepsUpWithPage ? PageTime : BossTime, Time.RealDelta);
    }
}
