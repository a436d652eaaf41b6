/*
 * Adds a high score rule to the common sweep panel: without a score for the level there is nothing
 * to sweep. The score is read at the start of each redraw, and the reward tier, the buttons and
 * the sweep check all rest on that stored value.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Sweeps an attribute dungeon level for the reward tier of its high score.</summary>
public sealed class AttributeSweepView : SweepView
{
    List<SceneObject> listGoAttributeBG = null!, listGoNoHighScore = null!;
    CellItemView cellFragment = null!;
    Label txtTierValue = null!;

    BigInteger highScore;

    protected override bool CanSweep => !highScore.IsZero && base.CanSweep;

    SpecDungeonAttribute Tier => SpecCall.GetDungeonAttribute((double)highScore);

    public override void SetData(SpecStage stageData, SpecDungeonCondition conditionData, Action? onClose)
    {
        base.SetData(stageData, conditionData, onClose);
        // Level orders count from 1 and the backgrounds from 0, so level 1 shows background 0.
        listGoAttributeBG.ShowOnly(stageData.stage_order - 1);
    }

    public override void UpdateView()
    {
        // This must come before the base call, which runs UpdateReward and UpdateButton, and both
        // read highScore.
        highScore = PDManager.Data.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, _binededStage.stage_order).GetHighScore();
        base.UpdateView();
    }

    public override void UpdateReward()
    {
        txtTierValue.Write(Tier.id);
        base.UpdateReward();
        cellFragment.InitCell(eItemCellViewType.DUNGEON_REWARD, GetRewardData()[1]);
    }

    public override void UpdateButton()
    {
        base.UpdateButton();
        foreach (var note in listGoNoHighScore) note.SetActive(highScore.IsZero);
        // A zero score makes CanSweep false, so the base has already hidden the active button.
        // Hiding the other two leaves just the notes.
        if (!highScore.IsZero) return;
        goAdSweep.SetActive(false);
        goInactiveSweep.SetActive(false);
    }

    public override void UpdatePopupDungeon() => PopupManager.GetOpened<PopupAttributeDungeon>()?.UpdateData();
}
