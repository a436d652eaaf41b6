namespace Thornvale.Game.Ui.Summon;

/// <summary>Shows a probability as text and as a bar.</summary>
public sealed class OddsBar : Component
{
    /// <summary>The minimum fill, so that a tiny probability stays visible.</summary>
    const float Sliver = .05f;

    Label txtProb = null!;
    Image imgShare = null!;

    public void Show(decimal percent, string format)
    {
        txtProb.Text = $"{percent.ToString(format)}%";
        txtProb.Color = txtProb.Color with { A = percent > 0 ? 1 : .4f };
        imgShare.Share = percent > 0 ? Math.Max(Sliver, (float)percent / 100) : 0;
    }

    public void Clear() => (txtProb.Text, imgShare.Share) = ("", 0);
}
