/*
 * Shows one bless slot, either open with its grade, text and lock, or closed with the condition
 * that opens it. GuardianBlessView hands over itself, the slot and the guardian in Init, and
 * UpdateView picks between ShowBlessing and ShowCondition. A tap flips the lock, requests a save
 * and has the parent refresh its bless button.
 */
using Thornvale.Game.Ui.Widgets;
namespace Thornvale.Game.Ui.Guardians;

/// <summary>One bless slot. A tap locks or unlocks the blessing in it.</summary>
public sealed class CellGuardianBless : Component
{
    SceneObject goOn = null!, goOff = null!, goIconLock = null!, goIconUnLock = null!;
    Image imgGrade = null!;
    Label txtDesc = null!, txtOffCondition = null!;
    Spark fx = null!;

    GuardianBlessView? _parent;
    GuardianData _guardianData = null!;

    public bool Blessable { get; private set; }
    public GuardianBlessData BindedData { get; private set; } = null!;

    public void Init(GuardianBlessView parent, GuardianBlessData bindedData, GuardianData guardianData)
    {
        (_parent, BindedData, _guardianData) = (parent, bindedData, guardianData);
        UpdateView();
    }

    public void UpdateView()
    {
        // Kept in a property because the parent counts only blessable, unlocked cells as rollable;
        // it is current only as of the last UpdateView.
        Blessable = _guardianData.IsBlessable(BindedData.Idx);
        goOn.SetActive(Blessable);
        goOff.SetActive(!Blessable);
        if (Blessable) ShowBlessing();
        else ShowCondition();
    }

    public void OnClick()
    {
        if (!Blessable) return;

        // A slot without an effect cannot be locked; the tap only explains this.
        if (BindedData.EffectType == eHeroEffect.NONE)
        {
            PopupManager.ShowToast("PopupGuardianGrowth_Bless_BlessNone".Localize());
            return;
        }
        BindedData.SetLockMode(!BindedData.Locked);
        PDManager.RequestSave(eUserData.Guardian);
        UpdateView();
        // The lock changes both the price and whether any slot is left to roll.
        _parent!.UpdateMaterial();
    }

    public void ShowFx() => fx.Play();

    void ShowBlessing()
    {
        goIconLock.SetActive(BindedData.Locked);
        goIconUnLock.SetActive(!BindedData.Locked);
        // Grade 0 means that nothing has been rolled, so no grade picture is looked up.
        bool isRolled = BindedData.Grade > 0;
        imgGrade.Object.SetActive(isRolled);
        if (isRolled) imgGrade.Picture = ResourceManager.GetGradeResource(BindedData.Grade);
        txtDesc.Text = isRolled ? BindedData.EffectType.Describe(BindedData.Value) : "PopupGuardianGrowth_Bless_Cell_Empty".Localize();
    }

    void ShowCondition()
    {
        // Slots count from 0 and the rows from 1, so slot 0 reads row 1. A missing row or another
        // unlock type leaves the label as it was.
        var row = SpecCall.GetGuardianSlotLevel(BindedData.Idx + 1);
        if (row?.unlock_type == eGuardianSkillUnlockType.SKILL_LEVEL)
            txtOffCondition.TextLocalize("PopupGuardianGrowth_Bless_Cell_NeedMoreLevel", row.unlock_value);
        else if (row?.unlock_type == eGuardianSkillUnlockType.FOX_GRADE_LEVEL)
            txtOffCondition.TextLocalize("PopupGuardianGrowth_Bless_Cell_NeedMoreFoxGrade", row.unlock_value);
    }
}
