/*
 * Maps progress t from 0 to 1 to eased progress, which Curve.At uses to blend two keys. Out forms
 * such as OutQuad mirror the In form as 1 - f(1 - t), and InOut forms such as InOutCubic join two
 * half-size copies at t = .5.
 */
namespace Thornvale.Engine.Timing;

/// <summary>
/// OutQuad has to stay first, since default(Ease) is the member with the value 0.
/// </summary>
public enum Ease
{
    OutQuad, // the default
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    OutElastic, OutBounce,
}

public static class Easing
{
    /// <summary>
    /// With this factor Back dips to about -.1 near t = .42 before it rises to 1.
    /// </summary>
    const float Overshoot = 1.70158f;

    /// <summary>
    /// t is not clamped, and a value outside the enum acts as Linear. OutElastic passes 0 and 1
    /// through, because its formula gives about 1.0005 at t = 1.
    /// </summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.OutQuad => 1 - In(1 - t, 2),
        Ease.Linear => t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InQuad => In(t, 2),
        Ease.InOutQuad => InOut(t, 2),
        Ease.InCubic => In(t, 3),
        Ease.OutCubic => 1 - In(1 - t, 3),
        Ease.InOutCubic => InOut(t, 3),
        Ease.InQuart => In(t, 4),
        Ease.OutQuart => 1 - In(1 - t, 4),
        Ease.InOutQuart => InOut(t, 4),
        Ease.InQuint => In(t, 5),
        Ease.OutQuint => 1 - In(1 - t, 5),
        Ease.InOutQuint => InOut(t, 5),
        Ease.InExpo => Expo(t),
        Ease.OutExpo => 1 - Expo(1 - t),
        Ease.InOutExpo => t < .5f ? Expo(2 * t) / 2 : 1 - Expo(2 - 2 * t) / 2,
        Ease.InCirc => Circ(t),
        Ease.OutCirc => 1 - Circ(1 - t),
        Ease.InOutCirc => t < .5f ? Circ(2 * t) / 2 : 1 - Circ(2 - 2 * t) / 2,
        Ease.InBack => Back(t, Overshoot),
        Ease.OutBack => 1 - Back(1 - t, Overshoot),
        Ease.InOutBack => t < .5f ? Back(2 * t, Overshoot * 1.525f) / 2 : 1 - Back(2 - 2 * t, Overshoot * 1.525f) / 2,
        Ease.OutElastic => t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - .75f) * MathF.Tau / 3) + 1,
        Ease.OutBounce => Bounce(t),
        _ => t,
    };

    static float In(float t, int power)
    {
        float result = t;
        while (--power > 0) result *= t;
        return result;
    }

    /// <summary>
    /// InOut(.25, 2) is .5 * .5 / 2 = .125, and InOut(.75, 2) is 1 - .125 = .875.
    /// </summary>
    static float InOut(float t, int power) => t < .5f ? In(2 * t, power) / 2 : 1 - In(2 - 2 * t, power) / 2;
    /// <summary>
    /// At 0 the power alone would give 2^-10, about .001, and the curve would not start at 0.
    /// </summary>
    static float Expo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * t - 10);
    static float Circ(float t) => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t));
    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    /// <summary>
    /// Each arm tests only its upper bound, so their order matters. The assignment shifts t before
    /// the second factor is read, which squares the shifted value. Neighbouring arcs meet at 1: at
    /// 2 / 2.75 they give .25 + .75 and .0625 + .9375.
    /// </summary>
    static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + .75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + .9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + .984375f,
    };
}
