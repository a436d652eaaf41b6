/*
 * Draws the level, experience and fox grade from the player data. Enabling subscribes to
 * experience and grade changes and then draws everything once; after that each event redraws only
 * its own half. Elements that the template leaves null are skipped.
 */
namespace Thornvale.Game.Ui.Training;

/// <summary>Shows the player's level and, if the template has the elements, experience and fox grade.</summary>
public sealed class PlayerLevelView : Component
{
    Label txtPlayerLevel = null!;
    SceneObject? goLvText = null;
    Slider? sliderExp = null;
    Label? txtExp = null;
    Image? imgFoxGrade = null;
    Label? txtFoxGrade = null;

    public void UpdateView()
    {
        UpdateLevel();
        UpdateFoxGrade();
    }

    public void UpdateLevel()
    {
        var level = PDManager.Data.Level;
        bool isTop = level.Level >= SpecCall.GetMaxPlayerLevel();
        long needed = level.CurrLevelData?.exp ?? 0;
        txtPlayerLevel.Text = isTop ? "Gear_Max".Localize() : level.Level.ToString();
        goLvText?.SetActive(!isTop);
        txtExp.TextLocalize("PlayerLevel_Exp", Utils.GetAlphabetText(level.Exp), Utils.GetAlphabetText(needed));
        // The highest level needs no experience, so the text would read "0/0".
        txtExp?.Object.SetActive(!isTop);
        // The cast keeps the fraction, so 30 of 120 experience gives 0.25. The highest level gets
        // a full bar without dividing, as its need may be 0.
        sliderExp?.Value = isTop ? 1 : (float)level.Exp / needed;
    }

    public void UpdateFoxGrade()
    {
        int grade = PDManager.Data.FoxGrade.Level;
        imgFoxGrade?.Picture = ResourceManager.GetFoxGradeIcon(grade);
        // A grade without an icon hides the image instead of leaving an empty one.
        imgFoxGrade?.Object.SetActive(imgFoxGrade.Picture is not null);
        txtFoxGrade?.Text = grade.ToString();
    }

    protected override void Enabled()
    {
        // Before the player data exists, enabling neither subscribes nor draws.
        if (!PDManager.IsInitialized) return;
        var player = PDManager.Data;
        Subscribe(player.Level.OnExpChanged, UpdateLevel);
        Subscribe(player.FoxGrade.OnLevelUp, UpdateFoxGrade);
        UpdateView();
    }
}
