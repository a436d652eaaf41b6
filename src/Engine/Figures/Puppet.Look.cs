/*
 * Decides which pictures a puppet shows and draws them. SetUpLook lays three layers into one
 * PieceLook per joint: the joint's own picture, its membership in a choice, then the skins in
 * order. Draw brings the pose up to date first, because it reads places, alpha and shown from
 * there, and FindPictures then turns names into pictures. Changing skins must rebuild the looks
 * and clear isPosed, since skins also carry changes to the pose.
 */
using System.Runtime.InteropServices;
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Figures;

public sealed partial class Puppet
{
    readonly List<Change> wornChanges = [];
    readonly List<string> worn = [];
    PieceLook[] looks = [];
    /// <summary>
    /// The source that the pictures in looks came from; null makes the next Draw look them up
    /// again.
    /// </summary>
    IPictureSource? pictures;

    /// <summary>The worn skins in order; a later one overrides an earlier one. Unknown skins are ignored.</summary>
    public IReadOnlyList<string> Worn => worn;

    /// <summary>Draws the drawing's own shadow. Turn it off when another component casts one.</summary>
    public bool HasShadow { get; set; } = true;

    /// <summary>Replaces all worn skins.</summary>
    public void Wear(params ReadOnlySpan<string> skins)
    {
        worn.Clear();
        worn.AddRange(skins);
        SetUpLook();
        isPosed = false;
    }

    /// <summary>Adds a skin that all the worn ones override.</summary>
    public void WearBelow(string skin)
    {
        // Index 0 is applied first, so later entries win. If nothing was worn, this skin takes the
        // place of the default ones.
        worn.Insert(0, skin);
        SetUpLook();
        isPosed = false;
    }

    /// <summary>Draws the figure with its feet at the origin of a matrix that is scaled to units of the drawing, y up.</summary>
    public void Draw(DrawList list, in Matrix4x4 place, in Paint paint)
    {
        wasSeen = true;
        EnsurePose();
        FindPictures();
        var plane = new DrawList.Plane(place * list.Projection);
        foreach (int joint in Data.Painted)
        {
            ref readonly var look = ref looks[joint];
            // A variant is drawn while ShowFace has its number in shown: with shown[0] at 2,
            // variant 1 of choice 0 is skipped.
            if (!look.Shows || look.Choice >= 0 && shown[look.Choice] != look.Variant || look.IsShadow && !HasShadow) continue;
            float alpha = pose[Pose.Slot(joint, Channel.Alpha)];
            if (alpha > 0) list.Draw(look.Picture!, Upright(places[joint], look.PictureTurn), plane, Mix(paint, look, alpha));
        }
    }

    void FindPictures()
    {
        var source = Loop.Current.Rendering.Pictures;
        if (ReferenceEquals(source, pictures)) return;
        pictures = source;
        for (int i = 0; i < looks.Length; i++) looks[i].Picture = looks[i].Name is { } name ? source.Get(name) : null;
    }

    void SetUpLook()
    {
        pictures = null;
        wornChanges.Clear();
        Renew(ref looks, Data.Joints.Length);
        for (int i = 0; i < Data.Joints.Length; i++)
        {
            var joint = Data.Joints[i];
            looks[i] = new PieceLook
            {
                Name = joint.Picture,
                PictureTurn = joint.PictureTurn,
                Shows = !joint.IsHidden,
                IsShadow = joint.IsFixed,
                Tint = Color.White,
                Choice = -1,
            };
        }
        // Variants are marked as showing even if their joint is hidden; Draw then picks one by
        // shown.
        for (int choice = 0; choice < Data.Choices.Length; choice++)
        {
            int[] variants = Data.Choices[choice].Joints;
            for (int variant = 0; variant < variants.Length; variant++)
            {
                ref var look = ref looks[variants[variant]];
                (look.Choice, look.Variant, look.Shows) = (choice, variant, true);
            }
        }

        foreach (string name in worn.Count > 0 ? CollectionsMarshal.AsSpan(worn) : Data.DefaultSkins)
        {
            if (!Data.Wardrobe.TryGetValue(name, out var skin)) continue;
            foreach (var piece in skin.Pieces)
            {
                ref var look = ref looks[piece.Joint];
                if (piece.Picture is not null) (look.Name, look.PictureTurn) = (piece.Picture, piece.PictureTurn);
                // Tints of several skins multiply, whereas the last wash with some alpha replaces
                // the others.
                look.Tint *= piece.Tint;
                if (piece.Wash.A > 0) look.Wash = piece.Wash;
                look.Shows = piece.Shows ?? look.Shows;
                wornChanges.AddRange(piece.Changes);
            }
        }
    }

    static Paint Mix(in Paint whole, in PieceLook own, float alpha)
    {
        var tint = own.Tint.WithAlpha(own.Tint.A * alpha);
        if (own.Wash.A <= 0) return tint == Color.White ? whole : whole with { Tint = whole.Tint * tint };
        // The flash of the whole figure lies over the piece's own colour.
        float strength = whole.FlashStrength + own.Wash.A * (1 - whole.FlashStrength);
        // A flash of .5 over a wash of .4 gives strength .5 + .4 * .5 = .7, of which the flash
        // holds .5 / .7, about .71.
        var flash = Color.Mix(own.Wash, whole.Flash, whole.FlashStrength / strength);
        return whole with { Tint = whole.Tint * tint, Flash = flash, FlashStrength = strength };
    }

    /// <summary>From the drawing's y down to the world's y up.</summary>
    static Matrix3x2 Upright(Matrix3x2 m, float pictureTurn)
    {
        // Multiplied from the left, so the picture turns about its own origin before the joint
        // places it.
        if (pictureTurn != 0) m = Matrix3x2.CreateRotation(pictureTurn * Degree) * m;
        // Flips y before and after m, which negates M12, M21 and M32: a piece at (3, -20) goes to
        // (3, 20).
        return new Matrix3x2(m.M11, -m.M12, -m.M21, m.M22, m.M31, -m.M32);
    }

    struct PieceLook
    {
        public string? Name;
        public Picture? Picture;
        public float PictureTurn;
        public Color Tint;
        public Color Wash;
        public bool Shows, IsShadow;
        public int Choice, Variant;
    }
}
