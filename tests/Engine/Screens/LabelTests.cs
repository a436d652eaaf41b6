namespace Thornvale.Engine.Tests.Screens;

/// <summary>Blank letters are .55 of their size wide, Chinese, Japanese and Korean ones as wide as high; a line is 1.2 high.</summary>
public sealed class LabelTests : ScreenTest
{
    /// <summary>
    /// In the fourth case "a gold" is 66 wide and would fit into 70, but with its hyphen it is 77,
    /// so the whole piece moves down. In the last, "red " takes 44 and "small", at size 10, another
    /// 27.5, which is more than 50.
    /// </summary>
    [Theory]
    [InlineData("one two three", 20, 90, "one two |three")]
    [InlineData("unbreakable", 20, 60, "unbre|akabl|e")]
    [InlineData("gold\u00ADfinch", 20, 60, "gold\u00AD|finch")]
    [InlineData("a gold\u00ADfinch", 20, 70, "a |gold\u00AD|finch")] // the hyphen needs room too
    [InlineData("東京、大阪。", 20, 60, "東京、|大阪。")] // marks never begin a line
    [InlineData("森の「宝」", 20, 60, "森の|「宝」")] // nor does a bracket end one
    [InlineData("여우가 보물을", 20, 70, "여우가 |보물을")] // Korean breaks between words
    [InlineData("<color=#FF0000>red</color> <size=10>small</size>", 20, 50, "red |small")]
    public void Lines_end_where_readers_expect_it(string text, float size, float width, string expected)
    {
        var label = Make(text, size, width, 1000);
        label.Object.Rect!.Fit = Fit.Height; // so that nothing shrinks
        label.Object.Rect!.Rebuild();
        Assert.Equal(expected, Lines(label));
    }

    /// <summary>
    /// 165 against 150 is a tenth too much, so the letters shrink although the height of 90 has
    /// room for two lines of 36. The second text would be 346.5 wide and wraps; "ten letters", at
    /// 181.5, still has to shrink to stay on one line.
    /// </summary>
    [Fact]
    public void A_line_that_is_a_little_too_long_shrinks_and_a_longer_one_wraps()
    {
        var label = Make("ten letter", 30, 150, 90); // 165 wide
        Assert.Equal("ten letter", Lines(label));
        Assert.True(label.PenAt(10).X - label.PenAt(0).X <= 150);

        label.Text = "more than ten letters";
        Assert.Equal("more than |ten letters", Lines(label));
    }

    /// <summary>
    /// The text is 110 wide, again a tenth too much, but at size 20 it wraps if the height holds
    /// two lines, 48. At a height of 30 shrinking is all that is left.
    /// </summary>
    [Theory, InlineData(60, "ten |letter"), InlineData(30, "ten letter")]
    public void Small_letters_shrink_only_where_no_second_line_fits(float height, string expected) =>
        Assert.Equal(expected, Lines(Make("ten letter", 20, 100, height)));

    /// <summary>
    /// Nine wide letters fit into 190. Balancing moves the break back to a word or phrase, as in
    /// the last case, where 9 and 5 letters become 7 and 7; the fitted rectangle then narrows to
    /// 140.
    /// </summary>
    [Theory]
    [InlineData("somebody wake me up", "somebody wake me |up", "somebody |wake me up")]
    [InlineData("星を見て、歌を歌おう。", "星を見て、歌を歌お|う。", "星を見て、|歌を歌おう。")]
    [InlineData("月、最後の一行を読んでやろう", "月、最後の一行を読|んでやろう", "月、最後の一行|を読んでやろう")] // the phrase is longer than a line
    public void Balanced_lines_leave_no_last_word_alone(string text, string full, string balanced)
    {
        var label = Make(text, 20, 0, 0);
        var rect = label.Object.Rect!;
        (rect.Fit, rect.MaxWidth) = (Fit.Both, 190);
        rect.Rebuild();
        Assert.Equal(full, Lines(label));

        label.BalancesLines = true;
        rect.Rebuild();
        Assert.Equal(balanced, Lines(label));
        Assert.True(rect.Width < 150);
    }

    /// <summary>
    /// The gap is a share of the font size, .5 * 20 = 10, and comes once, between E and 1, not
    /// around the dash or before the 5.
    /// </summary>
    [Fact]
    public void A_number_can_stand_off_the_letter_before_it()
    {
        var label = Make("STAGE1-5", 20, 500, 100);
        float before = label.PenAt(8).X - label.PenAt(0).X;
        label.NumberGap = .5f;
        Assert.Equal(before + 10, label.PenAt(8).X - label.PenAt(0).X, tolerance: .01);
    }

    [Fact]
    public void A_fitted_text_wraps_anew_when_its_largest_width_changes()
    {
        var rect = Make("one two three", 20, 500, 100).Object.Rect!;
        rect.Fit = Fit.Both;
        foreach (var (maxWidth, lines) in new[] { (90, 2), (500, 1) })
        {
            rect.MaxWidth = maxWidth;
            rect.Rebuild();
            Assert.Equal(lines * 24, rect.Height, tolerance: .5);
        }
    }

    /// <summary>
    /// Without markup the tags count as letters, 9 in all. With it, "&lt;3" opens no tag and stays
    /// text, and the fox counts as one letter though it is two units: 4.
    /// </summary>
    [Fact]
    public void Players_texts_are_shown_as_they_are_written()
    {
        var label = Make("<b>hi</b>", 20, 500, 100);
        Assert.Equal(2, label.Count);
        label.HasMarkup = false;
        Assert.Equal(9, label.Count);
        label.Text = "<3 🦊";
        label.HasMarkup = true;
        Assert.Equal(4, label.Count);
    }

    Label Make(string text, float size, float width, float height)
    {
        var label = Add(0, 0, width, height).Object.Add<Label>();
        label.FontSize = size;
        label.Text = text;
        return label;
    }

    /// <summary>The text with a mark at each line break.</summary>
    static string Lines(Label label)
    {
        string plain = System.Text.RegularExpressions.Regex.Replace(label.Text, "<[^>]*>", "");
        string lines = "";
        float last = float.MinValue;
        for (int i = 0; i < plain.Length; i++)
        {
            // After a space the position may already be on the next line.
            float line = label.PenAt(plain[i] == ' ' ? i : i + 1).Y;
            if (line < last) lines += "|";
            lines += plain[i];
            last = line;
        }
        return lines;
    }
}
