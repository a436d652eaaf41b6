using Thornvale.Game.Systems.FoxGrades;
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

        bool isPaid = await FoxGradeSystem.ClaimReward(row);
        if (isPaid) PopupManager.Show<PopupReward>()?.SetNormalCellData(row.listReward, eCurrencyType.GEM);
        else PopupManager.ShowToast("FoxGrade_Already_Rewarded".Localize());
        if (IsRunning) OnReward?.Invoke();
        return isPaid;
    }
}
