namespace Thornvale.Game.Battle.Feedback;

/// <summary>A short line of text in the world. It faces the camera, and changing it allocates nothing.</summary>
public sealed class WorldText : Visual
{
    /// <summary>The size at which glyphs are rasterized before they are scaled to the world.</summary>
    const float DrawnSize = 60;

    const float Edge = .24f;

    readonly char[] letters = new char[48];
    int count;

    /// <summary>The font size, in world units.</summary>
    public float Size { get; set; } = .5f;

    public Color Face { get; set; } = Color.White;
    public Color EdgeColor { get; set; } = new(.07f, .08f, .24f);
    public float Alpha { get; set; } = 1;
    public float Squash { get; set; } = 1;

    /// <summary>A picture drawn behind the start of the line.</summary>
    public Picture? Mark { get; set; }

    /// <summary>The character buffer; call <see cref="SetLength"/> after writing to it.</summary>
    public Span<char> Letters => letters;

    public int Length => count;

    public void SetLength(int length) => count = length;

    public void Set(ReadOnlySpan<char> text)
    {
        count = Math.Min(text.Length, letters.Length);
        text[..count].CopyTo(letters);
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        if (count == 0 || Alpha <= 0) return;
        var glyphs = Loop.Current.Rendering.Glyphs;
        var style = new FontStyle(DrawnSize, FontWeight.Black);
        float wide = 0;
        for (int i = 0; i < count; i++) wide += Advance(i);

        float unit = Size / DrawnSize;
        var place = Matrix4x4.CreateScale(unit * Squash, unit / Squash, unit) * Facing.Turn(Object.World, camera);
        if (Mark is { } mark)
        {
            float half = DrawnSize * .8f;
            var middle = new Vector2(-wide / 2 - half * .45f, DrawnSize * .35f);
            list.Draw(mark, place, new Area(middle, middle).Grown(new Vector2(half)), new Paint(Color.White.WithAlpha(Alpha)));
        }
        for (int pass = 0; pass < 2; pass++)
        {
            bool isEdge = pass == 0;
            var paint = new Paint((isEdge ? EdgeColor : Face).WithAlpha(Alpha));
            var pen = new Vector2(-wide / 2, 0);
            for (int i = 0; i < count; i++)
            {
                var glyph = isEdge ? glyphs.GetEdge(letters[i], style, DrawnSize * Edge) : glyphs.Get(letters[i], style);
                list.DrawLetter(glyph, place, pen, paint);
                pen.X += Advance(i);
            }
        }

        float Advance(int index) =>
            glyphs.Get(letters[index], style).Advance + (index + 1 < count ? glyphs.Kern(letters[index], letters[index + 1], style) : 0);
    }
}
