using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>One reward of a grade. A tap claims all rewards of that grade; the server decides whether they were claimed before.</summary>
public sealed class CellItemView_FoxGradeReward : Component
{
    CellItemView cell = null!;
    SceneObject goCheck = null!, goRedDot = null!;
    SpecFoxGrade? bindData;

    /// <summary>Raised after every claim that reached the server.</summary>
    public Action? OnReward { get; set; }

    public CellItemView Cell => cell;

    public void SetData(SpecFoxGrade spec) => bindData = spec;

    public void SetCheck(bool claimed)
    {
        goRedDot.SetActive(!claimed);
        goCheck.SetActive(claimed);
    }

    public void OnClickCell() => _ = TryGetFoxGradeReward();

    public async GameTask<bool> TryGetFoxGradeReward()
    {
        if (bindData is not { } row) return false;
        if (row.id > PDManager.Data.FoxGrade.Level)
        {
            PopupManager.ShowToast("FoxGrade_NotRewardableLevel".Localize());
            return false;
        }

        // The server compares the grade with the saved experience.
        _ = PDManager.SaveImmediately(eUserData.FoxGrade);
        bool isPaid = await NetworkManager.RequestFoxGradeReward(row.id);
        if (isPaid)
        {
            PopupManager.Show<PopupReward>()?.SetNormalCellData(row.listReward, eCurrencyType.GEM);
            PDManager.Data.FoxGrade.AddFoxGradeRewardId(row.id);
            Guard.Run("Reporting a fox grade reward", () => LogManager.FOX_GRADE_REWARD(row.id, row.listReward));
        }
        else PopupManager.ShowToast("FoxGrade_Already_Rewarded".Localize());

        // Also after a refusal, which can mark the grade as claimed.
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.FOX_GRADE);
        if (IsRunning) OnReward?.Invoke();
        return isPaid;
    }
}
