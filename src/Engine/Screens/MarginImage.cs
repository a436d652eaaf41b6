using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>While it is enabled, the picture of the image beside it also fills the window's margins.</summary>
public sealed class MarginImage : Component
{
    protected override void Enabled() => Object.Loop.Rendering.MarginPicture = Get<Image>()!.Picture;

    protected override void Disabled() => Object.Loop.Rendering.MarginPicture = null;
}
