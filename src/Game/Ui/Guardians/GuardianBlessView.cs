using Thornvale.Game.Systems.Guardians;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guardians;

/// <summary>A guardian's seven bless slots. A bless rerolls every open, unlocked slot; each locked slot raises the cost.</summary>
public sealed class GuardianBlessView : SubPanel
{
    const int HighGrade = 5;

    GuardianBlessConfirmView confirmView = null!;
    CurrencyCellView currencyView = null!;
    List<CellGuardianBless> listCell = null!;
    PayButton btnBless = null!;

    GuardianData _bindedData = null!;
    int belssCount;
    long currency_amount;

    /// <summary>Slots were rolled since the hero's effects were last refreshed and the record queued for saving.</summary>
    bool hasUnsavedBless;

    IEnumerable<CellGuardianBless> Rollable => listCell.Where(static cell => cell.Blessable && !cell.BindedData.Locked);
    bool IsHighGradeAtRisk => Rollable.Any(static cell => cell.BindedData.Grade >= HighGrade);

    public void Show(GuardianData bindedData)
    {
        SoundManager.PlaySFX(SFX.sfx_popup);
        _bindedData = bindedData;
        currencyView.ChangeTargetCurrency(bindedData.GetBlessMaterialType());
        Open();
        confirmView.Object.SetActive(false);
        InitView();
        Subscribe(btnBless.Get<UCButton>()!.OnResetClick, UpdatePlayerData);
        (belssCount, currency_amount) = (0, 0);
    }

    public override void Hide()
    {
        if (IsOpen) SoundManager.PlaySFX(SFX.sfx_popup_close);
        base.Hide();
        SendLogBless();
    }

    public void InitView()
    {
        foreach (var (index, cell) in listCell.Index()) cell.Init(this, _bindedData.Blesses.First(slot => slot.Idx == index), _bindedData);
        UpdateMaterial();
    }

    public void UpdateView()
    {
        foreach (var cell in listCell) cell.UpdateView();
        UpdateMaterial();
    }

    public void UpdateMaterial()
    {
        if (CanUpgrade()) btnBless.SetPrice(_bindedData.GetBlessMaterialType(), _bindedData.GetNeedMaterialAmount());
        else btnBless.SetFree();
        btnBless.IsBlocked = !CanUpgrade();
    }

    public bool CanUpgrade() => Rollable.Any();

    public void OnClickBless()
    {
        if (!_bindedData.CanBless()) return;
        if (CanUpgrade() && !IsHighGradeAtRisk)
        {
            Bless();
            return;
        }
        btnBless.Cancel();
        if (CanUpgrade()) confirmView.Init(BlessAndSave);
        else PopupManager.ShowToast("PopupGuardianGrowth_Bless_CannotLock".Localize());
    }

    public void OnClickOdds() => Object.GetInParents<PopupGuardianGrowth>()!.ShowBlessProbView();

    public void Bless()
    {
        int cost = _bindedData.GetNeedMaterialAmount();
        if (!GuardianGrowth.Bless(_bindedData)) return;

        foreach (var cell in Rollable) cell.ShowFx();
        hasUnsavedBless = true;
        UpdateView();
        belssCount++;
        currency_amount += cost;
        if (!IsHighGradeAtRisk) return;

        PopupManager.ShowToast("PopupGuardianGrowth_Bless_Get_Info".Localize());
        btnBless.Cancel();
    }

    /// <summary>At the end of each press of the bless button.</summary>
    public void UpdatePlayerData()
    {
        hasUnsavedBless = false;
        GuardianGrowth.FinishBlessing();
    }

    public void SendLogBless()
    {
        if (belssCount == 0) return;

        GuardianGrowth.ReportBlessings(_bindedData, belssCount, currency_amount);
        (belssCount, currency_amount) = (0, 0);
    }

    /// <summary>The panel may close in the middle of a press.</summary>
    protected override void Disabled()
    {
        base.Disabled();
        if (hasUnsavedBless) UpdatePlayerData();
    }

    /// <summary>The confirmation comes after the press has ended, so no end of a press follows this bless.</summary>
    void BlessAndSave()
    {
        Bless();
        UpdatePlayerData();
    }
}
