namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Fills the window beside the view with a dark, soft still of the scenery. A new still is taken every few seconds and fades in over
/// the last one, so nothing moves at the edge of the player's sight.
/// </summary>
sealed class Margins : IDisposable
{
    const double Interval = 6, FadeSeconds = 1;

    /// <summary>In pixels; narrower margins keep the plain colour.</summary>
    const int Narrowest = 8;

    /// <summary>PERF: low resolution is cheap, and blurs the still when it is enlarged.</summary>
    static readonly ViewPlace StillSize = new(0, 0, 270, 480);

    static readonly Color Outer = new(.34f, .36f, .52f), Inner = new(.13f, .14f, .26f);

    RenderTexture2D newer, older;
    int stills;
    double takenAt;

    /// <summary>The next still is taken at once.</summary>
    public void Renew() => takenAt = double.NegativeInfinity;

    public bool IsDue(ViewPlace view, double now) => IsNeeded(view) && (stills == 0 || now - takenAt >= Interval);

    /// <summary>How much of the newer still is visible.</summary>
    public float FadeAt(double now) => stills < 2 ? stills : (float)Math.Min(1, (now - takenAt) / FadeSeconds);

    public void Take(DrawList scenery, Renderer renderer, Pages pages, double now)
    {
        uint target = Rlgl.GetActiveFramebuffer();
        if (stills++ == 0) (newer, older) = (Load(), Load());
        (newer, older, takenAt) = (older, newer, now);
        Rlgl.EnableFramebuffer(newer.Id);
        Rlgl.Viewport(0, 0, StillSize.Width, StillSize.Height);
        Rlgl.ClearScreenBuffers();
        renderer.Draw(scenery, pages, StillSize);
        if (target == 0) Rlgl.DisableFramebuffer();
        else Rlgl.EnableFramebuffer(target);
    }

    /// <summary>Leaves the viewport changed.</summary>
    public void Draw(ViewPlace view, Renderer renderer, double now)
    {
        if (stills == 0 || !IsNeeded(view)) return;
        float fade = FadeAt(now);
        if (fade < 1) Draw(older, 1, view, renderer);
        Draw(newer, fade, view, renderer);
    }

    public void Dispose()
    {
        if (stills == 0) return;
        Window.UnloadRenderTexture(newer);
        Window.UnloadRenderTexture(older);
    }

    static bool IsNeeded(ViewPlace view) => view.Left >= Narrowest;

    /// <summary>Mirrored at both edges of the view, and cropped to keep its proportions.</summary>
    static void Draw(RenderTexture2D still, float alpha, ViewPlace view, Renderer renderer)
    {
        float share = (float)view.Left / view.Width, wide = MathF.Min(1, share), cut = (1 - 1 / MathF.Max(1, share)) / 2;
        Color outer = Color.Mix(Inner, Outer, wide).WithAlpha(alpha), inner = Inner.WithAlpha(alpha);
        Rlgl.Viewport(0, view.Bottom, view.Left, view.Height);
        renderer.DrawTexture(still.Texture.Id, new Vector2(wide, cut), new Vector2(0, 1 - cut), outer, inner);
        Rlgl.Viewport(view.Left + view.Width, view.Bottom, view.Left + 1, view.Height);
        renderer.DrawTexture(still.Texture.Id, new Vector2(1, cut), new Vector2(1 - wide, 1 - cut), inner, outer);
    }

    static RenderTexture2D Load()
    {
        var still = Window.LoadRenderTexture(StillSize.Width, StillSize.Height);
        Window.SetTextureFilter(still.Texture, TextureFilter.Bilinear);
        Window.SetTextureWrap(still.Texture, TextureWrap.Clamp);
        return still;
    }
}
