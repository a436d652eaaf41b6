using JetBrains.Annotations;

namespace Thornvale.Game.Services;

/// <summary>A development aid that replays the effects below it while moving them sideways, to preview trails and projectiles.</summary>
[PublicAPI]
public sealed class EffectTestHelper : Component
{
    const float Distance = 25;

    /// <summary>The time of one pass, in seconds.</summary>
    public float duration { get; set; } = 1;

    public void Play()
    {
        foreach (var child in Object.Children)
        {
            child.SetActive(false);
            child.Get<Effect>()?.Play();
            child.SetActive(true);
            child.Position = Vector3.Zero;
            Tweens.KillOf(child);
            Tweens.Number(child, 0, Distance, duration, static (moved, x) => moved.Position = moved.Position with { X = x });
        }
    }
}
