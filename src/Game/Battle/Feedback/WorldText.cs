namespace Thornvale.Game.Battle.Feedback;

/// <summary>A short line of text in the world. It faces the camera, and changing it allocates nothing.</summary>
public sealed class WorldText : Visual
{
    /// <summary>The size at which glyphs are rasterized before they are scaled to the world.</summary>
    const float DrawnSize = 60;

    const float Edge = .24f;

    const int UsualLength = 12;

    readonly char[] letters = new char[48];
    int count;
    Sign[] line = []; // the letters as last laid out
    int laidOut;
    float wide;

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
        LayOut();
        float unit = Size / DrawnSize;
        var place = Matrix4x4.CreateScale(unit * Squash, unit / Squash, unit) * Facing.Turn(Object.World, camera);
        if (Mark is { } mark)
        {
            float half = DrawnSize * .8f;
            var middle = new Vector2(-wide / 2 - half * .45f, DrawnSize * .35f);
            list.Draw(mark, place, new Area(middle, middle).Grown(new Vector2(half)), new Paint(Color.White.WithAlpha(Alpha)));
        }
        var (edge, face) = (new Paint(EdgeColor.WithAlpha(Alpha)), new Paint(Face.WithAlpha(Alpha)));
        for (int i = 0; i < count; i++) list.DrawLetter(line[i].Edge, place, new Vector2(line[i].Left - wide / 2, 0), edge);
        for (int i = 0; i < count; i++) list.DrawLetter(line[i].Face, place, new Vector2(line[i].Left - wide / 2, 0), face);
    }

    /// <summary>PERF: looks up the glyphs only of a new text.</summary>
    void LayOut()
    {
        bool isSame = count == laidOut;
        for (int i = 0; isSame && i < count; i++) isSame = line[i].Letter == letters[i];
        if (isSame) return;

        if (line.Length < count) line = new Sign[count <= UsualLength ? UsualLength : letters.Length];
        laidOut = count;
        wide = 0;
        var glyphs = Loop.Current.Rendering.Glyphs;
        var style = new FontStyle(DrawnSize, FontWeight.Black);
        for (int i = 0; i < count; i++)
        {
            char letter = letters[i];
            var face = glyphs.Get(letter, style);
            line[i] = new Sign(letter, glyphs.GetEdge(letter, style, DrawnSize * Edge), face, wide);
            wide += face.Advance + (i + 1 < count ? glyphs.Kern(letter, letters[i + 1], style) : 0);
        }
    }

    /// <param name="Left">From the beginning of the line.</param>
    readonly record struct Sign(char Letter, Glyph Edge, Glyph Face, float Left);
}
