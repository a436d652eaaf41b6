/*
 * Fills the fox grade offer for the product in SelectedID. The base class calls Bind while
 * showing, which leads to SetData: it works out the grades before and after the jump, and
 * UpdateView draws both, their merged rewards, their effects and the shop cell. SelectedID is
 * static, so it carries the choice from the opener to Bind, which takes no arguments. InitReward
 * and InitDesc both read _rewardableData, so SetData has to fill it first.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.FoxGrades;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Offers;

/// <summary>The offer of a jump over two fox grades, with the rewards and effects that those grades bring.</summary>
[Popup(ePopupType.PRODUCT_PROPOSAL_FOX_GRADE_JUMPING)]
public sealed class PopupProductProposal_FoxGradeJumping : PopupProductProposal
{
    /// <summary>
    /// Lines of _listDesc per grade: one for the stat effect, then three for the bonus effects.
    /// </summary>
    const int LinesPerGrade = 4;

    readonly List<CellItemView> _listReward = [];
    readonly List<SpecFoxGrade> _rewardableData = [];

    List<CellFoxGradeDesc> _listDesc = null!;
    List<Image> imgNewGrades = null!;
    List<Label> txtNewGrades = null!;
    CellShopView cellShopView = null!;
    SceneObject rtRewardRoot = null!;
    Image imgPrevGrade = null!, imgNextGrade = null!;
    Label txtPrevGrade = null!, txtNextGrade = null!, Desc1 = null!, Desc2 = null!, txtFoxGradePoint = null!;

    SpecFoxGrade? _prevData, _nextData;
    long _rewardPointSum;

    static PopupProductProposal_FoxGradeJumping() => StaticState.ResetBy(static () => SelectedID = eProductID.qvex_time_fox_grade_jumping_1);

    /// <summary>The jump to show; set before the popup is opened.</summary>
    public static eProductID SelectedID { get; set; } = eProductID.qvex_time_fox_grade_jumping_1;

    protected override void Bind() => SetData(SelectedID);

    public void SetData(eProductID productId)
    {
        SelectedID = productId;
        // With 5 as the grade before the jump, the popup compares 5 with 7 and lists what 6 and 7
        // bring.
        int from = ProductUnlockSystem.FoxGradeBeforeJump(productId);
        (_prevData, _nextData) = (SpecCall.GetFoxGrade(from), SpecCall.GetFoxGrade(from + 2));
        // Cleared because SetData runs again each time the popup is shown, and the old grades
        // would otherwise stay in front.
        _rewardableData.Clear();
        // The skipped grade comes first and the target second. InitDesc relies on this order, and
        // both grades must exist in the spec data.
        _rewardableData.AddRange(SpecCall.GetFoxGrade(from + 1)!, _nextData!);
        UpdateView();
    }

    public void UpdateView()
    {
        (imgPrevGrade.Picture, txtPrevGrade.Text) = (ResourceManager.GetFoxGradeIcon(_prevData!.id), $"{_prevData.id}");
        (imgNextGrade.Picture, txtNextGrade.Text) = (ResourceManager.GetFoxGradeIcon(_nextData!.id), $"{_nextData.id}");
        // Must run before the texts below, because it computes the _rewardPointSum that Desc1
        // shows.
        InitReward();
        InitDesc();
        // This callback closes the popup only after a successful purchase, whereas the one that
        // the base class gives its cells ignores the result.
        cellShopView.SetOnCompleteAction(isBought =>
        {
            if (isBought) OnClickClose();
        });
        cellShopView.SetShopID(SelectedID.ShopRow().id, forceActive: true);

        // Several grades share a name, so the texts go by the number.
        string name = _nextData.name_key!.Localize();
        Desc1.TextLocalize("FoxGrade_JumpingPackageDesc1", _rewardPointSum, name, _nextData.id);
        Desc2.TextLocalize("FoxGrade_JumpingPackageDesc2", name, _nextData.id);
    }

    public void InitReward()
    {
        var rewards = _rewardableData.SelectMany(static grade => grade.listReward).Merged();
        // The cell count is matched to the rewards first, since Zip stops at the shorter list and
        // would silently drop the surplus.
        Utils.SetCellListSize(_listReward, rewards.Count, rtRewardRoot, ePoolUIType.CellItemView);
        foreach (var (cell, reward) in _listReward.Zip(rewards)) cell.InitCell(eItemCellViewType.REWARD, reward);

        // The points come from the product's package, not from the grade rewards. Lines of 100 and
        // 50 points show as "+150", and a package without such a line shows "+0".
        _rewardPointSum = SpecCall.GetPackage(SelectedID.ShopRow().item_id)
            .Where(static line => line.item_id == (int)ePointType.FOX_GRADE_POINT).Sum(static line => line.item_count);
        txtFoxGradePoint.Text = $"+{_rewardPointSum}";
    }

    public void InitDesc()
    {
        foreach (var (index, grade) in _rewardableData.Index())
            (imgNewGrades[index].Picture, txtNewGrades[index].Text) = (ResourceManager.GetFoxGradeIcon(grade.id), $"{grade.id}");
        foreach (var (index, line) in _listDesc.Index())
        {
            var effects = SpecCall.GetFoxGradeEffect(_rewardableData[index / LinesPerGrade].id)!;
            line.SetCheck(false);
            // The stat effect is a hero effect, a different enum from the bonus effects, so it
            // cannot go through the switch below.
            if (index % LinesPerGrade == 0)
            {
                line.Object.SetActive(effects.stat_effect_type != eHeroEffect.NONE);
                if (line.Object.IsActiveSelf) line.SetDesc(effects.stat_effect_type, effects.stat_effect_value);
                continue;
            }

            var (type, value) = (index % LinesPerGrade) switch
            {
                1 => (effects.bonus_effect_type_1, effects.bonus_effect_value_1),
                2 => (effects.bonus_effect_type_2, effects.bonus_effect_value_2),
                _ => (effects.bonus_effect_type_3, effects.bonus_effect_value_3),
            };
            line.Object.SetActive(type != eFoxGradeEffect.NONE);
            // An effect of type NONE has nothing to describe, so its line is hidden and its text
            // left alone.
            if (line.Object.IsActiveSelf) line.SetDesc(type, value);
        }
    }
}
