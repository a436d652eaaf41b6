/*
 * Presents one guardian and carries out equipping, awakening and levelling. PopupGuardianGrowth
 * calls Init with the record, and UpdateView then fills either the awake or the asleep half and
 * starts the figure's animation. The handlers change the data first and redraw afterwards;
 * awakening alone delays the redraw until its effect has played. Blessing is passed on to the
 * popup.
 */
using Thornvale.Game.Systems.Guardians;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guardians;

/// <summary>Shows one guardian: its awakening condition while locked, otherwise its skill and buttons.</summary>
public sealed class GuardianInfoView : Component
{
    /// <summary>
    /// In milliseconds; multiplied by .001 it makes a wait of 1 second.
    /// </summary>
    public const int GUARDIAN_AWAKE_DELAY = 1000;

    const float UnequipPitch = .8f;

    /// <summary>
    /// The popup shows the view whose type matches the chosen guardian, and EndSpine picks the idle
    /// loop by it.
    /// </summary>
    public eGuardianType guardianType;

    CurrencyCellView currencyView = null!, currencyView2 = null!;
    SceneObject goUlockedRoot = null!, goLockedRoot = null!, goButtonEquip = null!, goButtonUnEquip = null!, goButtonAwake = null!;
    FigureView spine = null!, spineLocked = null!;
    PayButton goButtonLevelUp = null!;
    Label txtTitle = null!, txtLevel = null!, txtSkillName = null!, txtSkillDesc = null!, txtSkillCoolTime = null!, txtLockCondition = null!;
    GuardianSkillView skillView = null!;
    Spark psAwake = null!, psLevelUp = null!;

    PopupGuardianGrowth? _parent;
    GuardianData _bindedData = null!;

    /// <summary>
    /// Looked up at each use, since the player's records can be replaced while this component lives
    /// on.
    /// </summary>
    static PlayerGuardian Guardians => PDManager.Data.Guardian;

    public void Init(PopupGuardianGrowth parent, GuardianData bindedData)
    {
        (_parent, _bindedData) = (parent, bindedData);
        currencyView.ChangeTargetCurrency(bindedData.GetBlessMaterialType());
        currencyView2.ChangeTargetCurrency(bindedData.GetLevelUpMaterialType());
        UpdateView();
    }

    public void UpdateView()
    {
        // Every redraw clicks, so the handlers' own sounds come on top of this one.
        SoundManager.PlayClick();
        goUlockedRoot.SetActive(_bindedData.Unlocked);
        goLockedRoot.SetActive(!_bindedData.Unlocked);
        txtTitle.TextLocalize("Guardian_Name_" + _bindedData.Spec.name);
        if (_bindedData.Unlocked) ShowAwake();
        else ShowAsleep();
        UpdateSpine();
    }

    public void UpdateButton()
    {
        bool isEquipped = Guardians.EquippedId == _bindedData.Id;
        goButtonEquip.SetActive(!isEquipped);
        goButtonUnEquip.SetActive(isEquipped);
        // Needs a skill with a row for its current level; ShowAwake calls this for unlocked
        // guardians.
        var cost = _bindedData.Skill!.SpecCurSkillLevel!;
        if (_bindedData.CheckIsMaxLevel()) goButtonLevelUp.SetMaxed();
        else goButtonLevelUp.SetPrice(cost.level_up_item_id_1, cost.level_up_item_count_1);
    }

    /// <summary>Plays the entrance animation, unless the figure is already animating.</summary>
    public void UpdateSpine()
    {
        var puppet = (_bindedData.Unlocked ? spine : spineLocked).Puppet;
        // Once the entrance has led into its loop something is playing, so a redraw after
        // equipping or levelling does not start the entrance again.
        if (puppet.Playing is not null) return;

        puppet.Play("In");
        // Queued behind the entrance, so it must follow Play; the figure then loops until
        // something else is played.
        EndSpine(puppet);
    }

    public void EndSpine(Puppet puppet) => puppet.Queue(guardianType == eGuardianType.PHOENIX ? "Loop2" : "Loop", loop: true);

    public void OnClickEquip()
    {
        Guardians.EquipGuardian(_bindedData.Id);
        UpdateView();
        SoundManager.PlaySFX(SFX.sfx_guardian_OnClickEquip);
    }

    public void OnClickUnEquip()
    {
        Guardians.UnEquipGuardian();
        UpdateView();
        SoundManager.PlaySFX(SFX.sfx_common_unequip, UnequipPitch);
    }

    public void OnClickAwake()
    {
        if (!_bindedData.CanUnlock())
        {
            // Reuses the text that ShowAsleep wrote, so the view must have been drawn for this
            // guardian.
            PopupManager.ShowToast(txtLockCondition.Text);
            return;
        }
        Guardians.UnlockGuardian(_bindedData.Id);
        // Not awaited, so the sound below starts together with the effect and not a second later.
        _ = PlayFxAndUpdate();
        SoundManager.PlaySFX(SFX.sfx_UnlockGuardian);
    }

    public async GameTask PlayFxAndUpdate()
    {
        // Hidden during the wait so that a second tap cannot start another awakening.
        goButtonAwake.SetActive(false);
        psAwake.Play();
        // A false result means the wait did not run its course, and the view is then left
        // untouched.
        if (!await Lifetime.RealSeconds(GUARDIAN_AWAKE_DELAY * .001)) return;

        UpdateView();
        // Comes after the redraw, which is what brings up the equip button for the guide to point
        // at.
        MissionConditionSystem.GuideTo(goButtonEquip);
    }

    public void OnClickLevelUp()
    {
        if (_bindedData.CheckIsMaxLevel()) return;

        if (GuardianGrowth.LevelUp(_bindedData))
        {
            psLevelUp.Play();
            SoundManager.PlaySFX(SFX.sfx_levelup);
        }
        // Also runs when the level-up fails, which sets the button's price or maxed state afresh.
        UpdateView();
    }

    public void OnClickOpenBless() => _parent!.ShowBlessView(_bindedData);

    public void OnClickSkillDetail() => new ShownSkill(_bindedData.Skill!).OpenDetail();

    void ShowAwake()
    {
        UpdateButton();
        var skill = new ShownSkill(_bindedData.Skill!);
        skillView.Init(_bindedData);
        txtLevel.Write(_bindedData.Level, "00");
        txtSkillName.Text = skill.Name;
        skill.Describe(txtSkillDesc);
        // Shown unconverted: the gauge paces a guardian, and its row's cooltime holds the seconds that the gauge takes to fill.
        txtSkillCoolTime.TextLocalize("SkillView_CoolTime", _bindedData.Skill!.SpecSkill!.cooltime);
    }

    void ShowAsleep()
    {
        var key = _bindedData.GetUnlockKey();
        // NONE stands for no condition and gives an empty text; any other key must have a content
        // unlock row.
        txtLockCondition.Text = key == eContentUnlockKey.NONE ? "" : ContentUnlockSystem.GetConditionDesc(SpecCall.GetContentUnlock(key)!);
        txtLockCondition.Object.SetActive(!_bindedData.CanUnlock());
        // PlayFxAndUpdate switches this button off, so it has to be switched on again for a locked
        // guardian.
        goButtonAwake.SetActive(true);
        // Grey only marks the guardian as not ready: OnClickAwake still answers a tap with the
        // condition.
        goButtonAwake.SetGrey(!_bindedData.CanUnlock());
    }
}
