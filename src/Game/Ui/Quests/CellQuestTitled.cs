using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>A quest row with a title and one reward.</summary>
public abstract class CellQuestTitled : CellQuestBase
{
    Label txtTitle = null!;

    protected override void Bind()
    {
        base.Bind();
        txtTitle.TextLocalize($"Mission_Title_{Data.Spec!.name_key}");
        ShowReward(cellItemNormal, isAd: false, eItemCellViewType.QUEST_ACHIEVEMENT);
    }
}
