namespace Thornvale.Game.Ui.Passes;

/// <summary>The experience bar of a pass, between its current and its next level.</summary>
public sealed class PassLevelHeader : Component
{
    Slider slider = null!;
    Label txtSlider = null!, txtCurrLevel = null!, txtNextLevel = null!;
    SceneObject goMaxSlider = null!, goLevelBoxCurr = null!, goLevelBoxNext = null!, goMaxLevelBoxNext = null!;

    public void ShowLevel(PassTrack pass, int level)
    {
        bool isBelowTop = !pass.IsMaxLevel();
        goLevelBoxCurr.SetActive(isBelowTop);
        goLevelBoxNext.SetActive(isBelowTop && !pass.IsMaxLevelNext());
        goMaxLevelBoxNext.SetActive(isBelowTop && pass.IsMaxLevelNext());
        (txtCurrLevel.Text, txtNextLevel.Text) = ($"{level}", $"{level + 1}");
    }

    /// <param name="needed">The price of the next level, if there is one.</param>
    public void ShowExp(PassTrack pass, int exp, int? needed)
    {
        goMaxSlider.SetActive(pass.IsMaxLevel());
        (slider.Value, txtSlider.Text) = !pass.IsMaxLevel() && needed is { } price ? ((float)exp / price, $"{exp}/{price}") : (1, "Max Level");
    }
}
