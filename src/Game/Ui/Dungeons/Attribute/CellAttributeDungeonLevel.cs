/*
 * Displays a level's high score and ticket state, and reports clicks through the two actions given
 * to SetData. It decides nothing about entering or sweeping itself. Its owner calls SetData first
 * and UpdateView again when the score or tickets may have changed.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>An attribute dungeon level with its high score and remaining entries.</summary>
public sealed class CellAttributeDungeonLevel : Component
{
    // Absent in the information view, which has elements of its own for them.
    Label? txtHighScore = null, txtTicketCount = null;
    SceneObject? goIconTicket = null, goIconAd = null;
    Button? btnSweepLevel = null;

    Action<SpecStage, SpecDungeonCondition>? OnEnter, OnSweep;

    SpecStage _binededStage { get; set; } = null!;
    SpecDungeonCondition _binededCondition { get; set; } = null!;

    public void SetData(SpecStage stageData, SpecDungeonCondition conditionData, Action<SpecStage, SpecDungeonCondition>? enterAction,
        Action<SpecStage, SpecDungeonCondition>? sweepAction)
    {
        (_binededStage, _binededCondition, OnEnter, OnSweep) = (stageData, conditionData, enterAction, sweepAction);
        UpdateView();
    }

    public void UpdateView()
    {
        var highScore = PDManager.Data.Dungeon.GetDungonHighScoreData(_binededCondition.dungeon_type, _binededStage.stage_order).GetHighScore();
        // If the label is absent, the assignment is skipped and the text is not even built. The
        // format groups thousands and still writes a single 0 for no score.
        txtHighScore?.Text = highScore.ToString("#,0");
        btnSweepLevel?.SetGrey(highScore.IsZero);
        UpdateTicket();
    }

    public void UpdateTicket()
    {
        bool hasTicket = ItemSystem.GetAmount(_binededCondition.ticket_item_id) > 0;
        goIconTicket?.SetActive(hasTicket);
        // The ticket and advert icons are opposites: one ticket or more shows the first, none
        // shows the second.
        goIconAd?.SetActive(!hasTicket);
        txtTicketCount?.Text = DungeonSystem.GetDungeonTicketCountString(_binededCondition);
    }

    /// <summary>
    /// Hands back the pair from SetData; with no action given, the click does nothing.
    /// </summary>
    public void OnClickEnter() => OnEnter?.Invoke(_binededStage, _binededCondition);

    public void OnClickSweep() => OnSweep?.Invoke(_binededStage, _binededCondition);
}
