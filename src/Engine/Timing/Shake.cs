namespace Thornvale.Engine.Timing;

/// <summary>Shakes a value with decreasing strength and restores it at the end.</summary>
public static class Shake
{
    /// <param name="strength">The amplitude per axis.</param>
    /// <param name="vibrato">Shakes per second.</param>
    /// <param name="set">Receives the offset. Must be static, so that nothing is allocated.</param>
    public static Tween Start<T>(T target, Vector3 strength, int vibrato, float seconds, Action<T, Vector3> set) where T : class
    {
        var begin = new Tremor<T>(strength, Math.Max(2, (int)(vibrato * seconds)), Dice.Looks.Next(0f, 1000f), set, 0);
        return Tweens.Start(ValueTween<T, Tremor<T>>.Take(target, begin, begin with { Share = 1 },
            static (own, tremor) => tremor.Set(own, tremor.Offset), static (a, b, t) => a with { Share = t }), seconds).Ease(Ease.Linear);
    }

    readonly record struct Tremor<T>(Vector3 Strength, int Throws, float Seed, Action<T, Vector3> Set, float Share)
    {
        public Vector3 Offset
        {
            get
            {
                float at = Share * Throws;
                int last = Math.Min((int)at, Throws - 1);
                return Vector3.Lerp(Turn(last), Turn(last + 1), at - last);
            }
        }

        /// <summary>The next offset, roughly opposite the previous one.</summary>
        Vector3 Turn(int index)
        {
            if (index <= 0 || index >= Throws) return Vector3.Zero;
            float chance = MathF.Sin(Seed + index * 12.9898f) * 43758.547f;
            float angle = Seed + MathF.PI * index + (chance - MathF.Floor(chance) - .5f) * MathF.PI / 2;
            return new Vector3(MathF.Cos(angle), MathF.Sin(angle), MathF.Sin(angle * 1.7f)) * Strength * (1 - index / (float)Throws);
        }
    }
}
