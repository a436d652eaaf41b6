namespace Thornvale.Engine.Figures;

/// <summary>The animated properties of a joint. Rotation is in degrees clockwise; x and y are units of the drawing, y down.</summary>
enum Channel { Turn, X, Y, Wide, High, Alpha }

/// <summary>A pose is a flat array with six values per joint.</summary>
static class Pose
{
    public const int Stride = 6;

    static readonly float[] Rest = [0, 0, 0, 1, 1, 1];

    public static int Slot(int joint, Channel channel) => joint * Stride + (int)channel;

    public static float RestOf(int slot) => Rest[slot % Stride];

    public static void Clear(Span<float> pose)
    {
        for (int i = 0; i < pose.Length; i += Stride) Rest.CopyTo(pose[i..]);
    }

    /// <summary>Applies a change to a value: scale and alpha multiply, everything else adds.</summary>
    public static void Add(Span<float> pose, int slot, float change, float share = 1)
    {
        if (slot % Stride < (int)Channel.Wide) pose[slot] += change * share;
        else pose[slot] *= 1 + (change - 1) * share;
    }
}

/// <summary>One value of one joint.</summary>
readonly record struct Change(int Slot, float Value);
