/*
 * Presents the exchange offers, with the main costume dressed on a figure and the rest as a list.
 * Init closes the skill panel, then InitData binds the cells and InitCostume fills the figure,
 * icons and name from the main offer. A purchase in one cell calls UpdateView, which redraws them
 * all.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summer;

/// <summary>The summer event's exchange: a costume on show, and the minor products below it.</summary>
public sealed class SeasonSummerExchangeView : Component
{
    readonly List<CellExchangeSummer> listCell = [];
    CellExchangeSummer cellMajor = null!;
    SceneObject trCellRoot = null!;
    FigureView spine = null!;
    Image imgIconWeapon = null!, imgIconAttribute = null!, imgGrade = null!;
    Label txtCostumeName = null!;
    SubPanel goSkillView = null!;
    HeroCostumExclusiveSkillView skillView = null!;

    /// <summary>
    /// Offers without a spec row are dropped, which lets the cells and the code below use Spec
    /// without a null check.
    /// </summary>
    static IEnumerable<SeasonEventSummerExchangeData> Offers => SummerEventSystem.Data!.Exchanges.Where(static offer => offer.Spec is not null);
    /// <summary>
    /// First throws if no offer is marked as main, so the event's data must hold one.
    /// </summary>
    static SeasonEventSummerExchangeData Main => Offers.First(static offer => offer.Spec!.is_main_item == 1);

    /// <summary>Binds at every showing, because the popup outlives the event.</summary>
    public void Init()
    {
        goSkillView.Object.SetActive(false);
        InitData();
        InitCostume();
    }

    public void InitData()
    {
        var minors = Offers.Where(static offer => offer.Spec!.is_main_item == 0).ToList();
        // Sized before the Zip below, which stops at the shorter list and would leave offers out.
        Utils.SetCellListSize(listCell, minors.Count, trCellRoot, ePoolUIType.Slot_Exchange_Summer);
        foreach (var (cell, offer) in listCell.Zip(minors).Append((cellMajor, Main)))
        {
            cell.InitCell(offer);
            // Assigned and not added, so binding again at the next showing does not stack
            // callbacks.
            cell.OnBuyComplete = UpdateView;
        }
    }

    public void InitCostume()
    {
        var costume = CostumeFigures.Find(Main.Spec!.reward_id);
        spine.Dress(costume.Id);
        spine.Motion = nameof(eAnimKey.Idle);
        imgIconWeapon.Picture = costume.WeaponIcon();
        imgIconAttribute.Picture = costume.AttributeIcon();
        imgGrade.Picture = ResourceManager.GetGrade2Resource(costume.SpecItem);
        txtCostumeName.Text = costume.Name();
    }

    public void UpdateView()
    {
        cellMajor.UpdateView();
        foreach (var cell in listCell) cell.UpdateView();
    }

    public void OpenSkillView()
    {
        goSkillView.Open();
        skillView.SetInfo(CostumeFigures.Find(Main.Spec!.reward_id));
    }

    [PublicAPI]
    public void CloseSkillView() => goSkillView.Hide();
}
