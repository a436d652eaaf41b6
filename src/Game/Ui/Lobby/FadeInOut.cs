using Thornvale.Game.Tutorial;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Fades the whole screen to a colour during scene changes. Each call cancels the previous one.</summary>
public sealed class FadeInOut : Component
{
    public const float FADE_TIME = .5f;

    const string FadeTween = "fade_inout_";
    const float Blink = .01f;
    const int AboveAll = 20000, BelowPages = 16;

    public Image? bgScreen;

    TweenId Fade => new(FadeTween, Id);

    public static FadeInOut Make()
    {
        var canvas = Canvas.Make("Fade", UIFxManager.Instance?.Object);
        var panel = canvas.Object.Add<FadeInOut>();
        panel.bgScreen = canvas.Object.Add<Image>();
        panel.Object.SetActive(false);
        return panel;
    }

    /// <summary>Covers the screen immediately, until the next fade.</summary>
    public void Cover(Color c) => Begin(c);

    /// <summary>Fades to the colour, then runs the action.</summary>
    public void FadeOut(Color c, Action? action = null, float duration = FADE_TIME)
    {
        Begin(c.WithAlpha(0));
        // A screen opened now would stay open in the next mode, where it may find the dream's records instead of its own.
        Object.Rect!.TakesTouches = InGameManager.isChaingingBattleMode;
        Tweens.Number(bgScreen!, 0, 1, duration, SetAlpha).Id(Fade).RealTime().OnDone(action ?? Nothing);
    }

    /// <summary>Covers the screen immediately, runs the action, then fades back.</summary>
    public void FadeIn(Color c, Action? action = null, float duration = FADE_TIME)
    {
        Begin(c);
        Object.Rect!.TakesTouches = false;
        Tweens.Sequence().Pause(Blink).Call(action ?? Nothing).Pause(Blink)
            .Append(Tweens.Number(bgScreen!, c.A, 0, duration, SetAlpha))
            .Call(() => Object.SetActive(false)).Tween.Id(Fade).RealTime();
    }

    /// <summary>Fades out, runs the action and fades in. Ignored during a battle mode change, which depends on the running fade.</summary>
    public void FadeOutIn(Action? action)
    {
        if (InGameManager.isChaingingBattleMode) return;
        FadeOut(Color.Black, () =>
        {
            action?.Invoke();
            FadeIn(Color.Black);
        });
    }

    void Begin(Color color)
    {
        Tweens.Kill(Fade);
        // An automatic stage restart fades only the battle, not an open page, a popup or the words of a tutorial. At the first entry all is
        // covered: the popup that begins the prologue is not drawn yet, and the lobby would show.
        bool isReading = InGameManager.IsInitialized && !InGameManager.isChaingingBattleMode
            && (!LobbyUI.IsTabClosed || PopupManager.StackCount > 0 || TutorialManager.IsPlaying);
        var canvas = Get<Canvas>()!;
        (canvas.IsOnTop, canvas.Order) = isReading ? (false, BelowPages) : (true, AboveAll);
        bgScreen!.Color = color;
        Object.SetActive(true);
    }

    static void SetAlpha(Image screen, float alpha) => screen.Color = screen.Color.WithAlpha(alpha);

    static void Nothing() { }
}
