/*
 * Works out where a puppet's joints stand, on demand. EnsurePose does nothing while the pose is
 * current; otherwise it reads the motion's curves, fades from the previous pose, picks faces, adds
 * the steady changes and breathing, aims, and lets PlaceJoints turn the values into matrices.
 * Steer and Wear clear isPosed to force this, and elapsed seconds wait in unposed. The buffers can
 * be longer than the current figure needs, so loops go by the lengths in Data.
 */
using System.Runtime.CompilerServices;

namespace Thornvale.Engine.Figures;

public sealed partial class Puppet
{
    const float Degree = MathF.PI / 180;
    const float BlinkLength = .11f;

    readonly Dictionary<string, Vector2> steered = [];
    float[] pose = [];
    float[] poseBefore = [];
    Matrix3x2[] places = [];
    int[] shown = [];
    Sway[] sways = [];
    float unposed;
    /// <summary>
    /// Seconds since the cross-fade began; float.MaxValue stands for no fade, and adding seconds
    /// leaves it there.
    /// </summary>
    float mixed;
    float breathing;
    /// <summary>
    /// Counts down; from 0 to -BlinkLength the blink variant may show, below that a new wait is
    /// drawn.
    /// </summary>
    float untilBlink;
    bool isPosed;
    bool wasSeen;
    Vector2 drift;

    /// <summary>Reports the figure's movement since the last pose, in units of the drawing, y down. It drives the secondary motion.</summary>
    internal void Drift(Vector2 way) => drift += Vector2.Clamp(way, new Vector2(-60), new Vector2(60));

    /// <summary>Aims the figure at a point or moves a bone there, in units of the drawing from the feet, y up. Null releases the bone.</summary>
    public void Steer(string bone, Vector2? at)
    {
        if (!Data.Aims.ContainsKey(bone) && Data.IndexOf(bone) < 0) return;
        if (at is { } point) steered[bone] = point;
        else steered.Remove(bone);
        isPosed = false;
    }

    /// <summary>The position of a bone, anchor or aim target, in units of the drawing from the feet, y up.</summary>
    public Vector2 PointOf(string name)
    {
        if (steered.TryGetValue(name, out var steeredTo)) return steeredTo;
        if (Data.Aims.TryGetValue(name, out var aim)) return aim.Rest;
        EnsurePose();
        Vector2 point;
        if (Data.Spots.TryGetValue(name, out var spot)) point = Vector2.Transform(spot.Offset, places[spot.Joint]);
        else if (Data.IndexOf(name) is >= 0 and var joint) point = places[joint].Translation;
        else throw new ArgumentException($"{Data} has no bone or place '{name}'.", nameof(name));
        return point with { Y = -point.Y };
    }

    /// <summary>The clockwise rotation of a bone or anchor from its rest pose, in degrees.</summary>
    public float TurnOf(string name)
    {
        EnsurePose();
        int joint = Data.Spots.TryGetValue(name, out var spot) ? spot.Joint : Data.IndexOf(name);
        return joint < 0 ? 0 : TurnOf(places[joint]);
    }

    void SetUpPose()
    {
        int slots = Data.Joints.Length * Pose.Stride;
        Renew(ref pose, slots);
        Renew(ref poseBefore, slots);
        Renew(ref places, Data.Joints.Length);
        Renew(ref shown, Data.Choices.Length);
        Renew(ref sways, Data.Lags.Length);
        // Random starts keep puppets of one figure from breathing and blinking in step.
        breathing = Dice.Looks.Next(0f, 100f);
        untilBlink = Dice.Looks.Next(.5f, 4f);
        steered.Clear();
        SetUpLook();
    }

    /// <summary>PERF: heroes and pooled enemies change figures often, so buffers keep their largest size.</summary>
    static void Renew<T>(ref T[] values, int least)
    {
        if (values.Length < least) values = new T[least];
        else Array.Clear(values);
    }

    void ForgetMovement()
    {
        mixed = float.MaxValue;
        isPosed = false;
        Array.Clear(sways);
    }

    /// <summary>Stores the current pose as the start of the next cross-fade.</summary>
    void KeepPose()
    {
        isPosed = false;
        if (!wasSeen) return;
        // Must run while motion is still the old one. A fade in progress is included, so an
        // interrupted fade goes on from the blend; rest, worn and breathing changes are left out
        // because EnsurePose adds them after Mix.
        ReadMotion(Slots);
        Mix(Slots);
        Slots.CopyTo(poseBefore);
        mixed = 0;
    }

    void EnsurePose()
    {
        if (isPosed && unposed == 0) return;
        // After a long gap, fades, breathing and swings advance by half a second at most; the
        // motion itself follows PoseTime.
        float seconds = MathF.Min(unposed, .5f);
        unposed = 0;
        isPosed = true;
        mixed += seconds;

        ReadMotion(Slots);
        Mix(Slots);
        ShowFace(seconds);
        foreach (var change in Data.Rest) Pose.Add(pose, change.Slot, change.Value);
        foreach (var change in wornChanges) Pose.Add(pose, change.Slot, change.Value);
        Breathe(seconds);
        TakeAim();
        PlaceJoints(seconds);
        drift = default;
    }

    Span<float> Slots => pose.AsSpan(0, Data.Joints.Length * Pose.Stride);

    float PoseTime => isHeld ? motion!.Length : time;

    void ReadMotion(Span<float> into)
    {
        Pose.Clear(into);
        if (motion is null) return;
        float at = PoseTime;
        foreach (var (slot, curve) in motion.Curves) into[slot] = curve.At(at);
    }

    void Mix(Span<float> into)
    {
        float length = motion is null ? 0 : motion.Mix / MathF.Max(1, Speed);
        if (mixed >= length) return;
        float share = mixed / length;
        share = share * share * (3 - 2 * share);
        for (int i = 0; i < into.Length; i++) into[i] = poseBefore[i] + (into[i] - poseBefore[i]) * share;
    }

    void ShowFace(float seconds)
    {
        for (int i = 0; i < Data.Choices.Length; i++) shown[i] = Data.Choices[i].Default;
        if (motion is not null)
        {
            float at = PoseTime;
            // The keys stand in file order, and of those already reached the last one wins.
            foreach (var key in motion.Faces)
                if (key.Time <= at) shown[key.Choice] = key.Variant;
        }

        if (Data.BlinkChoice < 0 || motion is { IsStill: true } || Speed == 0) return;
        untilBlink -= seconds;
        if (untilBlink > 0) return;
        if (untilBlink < -BlinkLength) untilBlink = Dice.Looks.Next(1.8f, 5f);
        else if (shown[Data.BlinkChoice] == Data.Choices[Data.BlinkChoice].Default) shown[Data.BlinkChoice] = Data.BlinkVariant;
    }

    void Breathe(float seconds)
    {
        if (motion is { IsStill: true }) return;
        if (Speed > 0) breathing += seconds;
        foreach (var breath in Data.Breaths)
        {
            // Runs from 0 to 1 and back in one breath: 0 at the start, .5 at a quarter, 1 at half.
            float share = .5f - .5f * MathF.Cos(breathing * MathF.Tau / breath.Seconds);
            foreach (var change in breath.Changes) Pose.Add(pose, change.Slot, change.Value, share);
        }
    }

    /// <summary>
    /// A target at (10, 10) gives -45 degrees, of which a joint with share .5 takes -22.5. Raising
    /// x to .01 keeps the figure from aiming behind itself, and the clamp stops it at 80.
    /// </summary>
    void TakeAim()
    {
        foreach (var (bone, at) in steered)
        {
            if (!Data.Aims.TryGetValue(bone, out var aim)) continue;
            // Aiming up rotates counter-clockwise.
            float turn = Math.Clamp(-MathF.Atan2(at.Y, MathF.Max(at.X, .01f)) / Degree, -80, 80);
            foreach (var (joint, share) in aim.Joints) pose[Pose.Slot(joint, Channel.Turn)] += turn * share;
        }
    }

    /// <summary>
    /// Needs parents before their children, a foot's handle before its upper joint, and feet and
    /// lags sorted by joint, because a single forward pass serves them all.
    /// </summary>
    void PlaceJoints(float seconds)
    {
        int foot = 0, lag = 0;
        for (int i = 0; i < Data.Joints.Length; i++)
        {
            var joint = Data.Joints[i];
            var above = joint.Parent < 0 ? Matrix3x2.Identity : places[joint.Parent];
            // Stand sets the turns of upper and lower before their matrices are made; Swing
            // follows, since it adds to the turn that results.
            if (foot < Data.Feet.Length && Data.Feet[foot].Upper == i) Stand(Data.Feet[foot++], above);
            if (lag < Data.Lags.Length && Data.Lags[lag].Joint == i) Swing(Data.Lags[lag], ref sways[lag++], above, seconds);

            var at = pose.AsSpan(i * Pose.Stride, Pose.Stride);
            var (sin, cos) = MathF.SinCos(at[(int)Channel.Turn] * Degree);
            float wide = at[(int)Channel.Wide], high = at[(int)Channel.High];
            // Scales in the joint's own axes, then turns, then moves; own * above carries the
            // result into the parent's place.
            var own = new Matrix3x2(cos * wide, sin * wide, -sin * high, cos * high, joint.Offset.X + at[(int)Channel.X], joint.Offset.Y + at[(int)Channel.Y]);
            places[i] = own * above;
            // Moves the joint but keeps its turn and scale; children follow, as they are placed
            // from this matrix.
            if (steered.Count > 0 && steered.TryGetValue(joint.Name, out var held)) places[i].Translation = held with { Y = -held.Y };
        }
    }

    /// <summary>Bends a limb so that its end stays on its target.</summary>
    void Stand(Foot foot, in Matrix3x2 above)
    {
        // The handle's alpha is how firmly the limb holds its target: at 0 the motion's turns
        // stand, at 1 the target decides.
        float firmness = pose[Pose.Slot(foot.Handle, Channel.Alpha)];
        if (firmness <= 0 || !Matrix3x2.Invert(above, out var inverse)) return;

        var upper = Data.Joints[foot.Upper];
        ref float upperTurn = ref pose[Pose.Slot(foot.Upper, Channel.Turn)];
        var hip = upper.Offset + new Vector2(pose[Pose.Slot(foot.Upper, Channel.X)], pose[Pose.Slot(foot.Upper, Channel.Y)]);
        // Hip and target are compared in the parent's space, hence the inverse; a flattened parent
        // has none and the limb is left alone.
        var way = Vector2.Transform(places[foot.Handle].Translation, inverse) - hip;
        float distance = way.Length();
        if (foot.Lower < 0)
        {
            var limb = foot.Sole - upper.Pivot;
            upperTurn += Wrap(AngleOf(way) - AngleOf(limb)) * firmness;
            // One piece cannot bend, so it stretches: length 50 and distance 60 give 1.2, held
            // between .6 and 1.4.
            pose[Pose.Slot(foot.Upper, Channel.High)] *= 1 + (Math.Clamp(distance / limb.Length(), .6f, 1.4f) - 1) * firmness;
            return;
        }

        var lower = Data.Joints[foot.Lower];
        Vector2 thigh = lower.Offset, shin = foot.Sole - lower.Pivot;
        float a = thigh.Length(), b = shin.Length();
        // Keeps hip, knee and sole a real triangle: lengths 30 and 20 allow 11 to 49.95.
        distance = Math.Clamp(distance, MathF.Abs(a - b) + 1, (a + b) * .999f);
        // Law of cosines for the angle at the hip: a 30, b 40 and distance 50 give .6, about 53
        // degrees.
        float bend = MathF.Acos(Math.Clamp((a * a + distance * distance - b * b) / (2 * a * distance), -1, 1)) / Degree;
        // A knee bends to the side on which it was drawn, unless a motion flips it.
        if (thigh.X * shin.Y - thigh.Y * shin.X > 0) bend = -bend;
        // The handle's wide value is 1 at rest; -1 bends the knee the other way.
        bend *= pose[Pose.Slot(foot.Handle, Channel.Wide)];
        float thighAngle = AngleOf(way) + bend;
        var knee = new Vector2(MathF.Cos(thighAngle * Degree), MathF.Sin(thighAngle * Degree)) * a;
        float turn = Wrap(thighAngle - AngleOf(thigh));
        float lowerTurn = Wrap(AngleOf(way - knee) - AngleOf(shin) - turn);

        upperTurn += (turn - upperTurn) * firmness;
        ref float shinTurn = ref pose[Pose.Slot(foot.Lower, Channel.Turn)];
        shinTurn += (lowerTurn - shinTurn) * firmness;
    }

    /// <summary>Makes a loose piece lag behind its parent's movement and swing back.</summary>
    void Swing(Lag lag, ref Sway sway, in Matrix3x2 above, float seconds)
    {
        ref float turn = ref pose[Pose.Slot(lag.Joint, Channel.Turn)];
        float angle = TurnOf(above) + turn;
        var pivot = Vector2.Transform(Data.Joints[lag.Joint].Offset, above);
        // Angles are meaningless while the figure is flipping through a thin scale.
        bool canFollow = above.GetDeterminant() > .4f;
        if (sway.IsMoving && canFollow && seconds > 0)
        {
            var way = pivot - sway.Pivot + drift;
            var (sin, cos) = MathF.SinCos((lag.Toward + angle + sway.Turn) * Degree);
            // Turning is undone, and movement across the piece's direction adds .4 degrees a unit:
            // a piece hanging straight down that moves 10 to the right falls behind by 4 degrees
            // clockwise, before Share.
            float behind = -Wrap(angle - sway.Angle) - (cos * way.Y - sin * way.X) * .4f;
            sway.Turn = Math.Clamp(sway.Turn + behind * lag.Share, -45, 45);

            float rate = lag.Rate * MathF.Tau, step = 1f / Loop.FramesPerSecond;
            // A damped spring, advanced by a frame at most per step because one long step could
            // overshoot. The speed changes first and the turn then uses the new speed.
            for (float left = seconds; left > 1e-4f; left -= step)
            {
                float part = MathF.Min(left, step);
                sway.Speed += (-rate * rate * sway.Turn - .7f * rate * sway.Speed) * part;
                sway.Turn += sway.Speed * part;
            }
        }
        sway.IsMoving = canFollow;
        sway.Angle = angle;
        sway.Pivot = pivot;
        turn += sway.Turn;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float AngleOf(Vector2 way) => MathF.Atan2(way.Y, way.X) / Degree;

    static float TurnOf(in Matrix3x2 place) => MathF.Atan2(place.M12, place.M11) / Degree;

    /// <summary>
    /// Into -180 to 180, the shorter way round: 350 becomes -10.
    /// </summary>
    static float Wrap(float degrees) => degrees - 360 * MathF.Round(degrees / 360);

    struct Sway
    {
        /// <summary>
        /// False until an angle and pivot have been recorded that the next pose can be compared
        /// with.
        /// </summary>
        public bool IsMoving;
        public float Turn, Speed, Angle;
        public Vector2 Pivot;
    }
}
