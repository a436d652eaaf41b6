/*
 * Plays the reveal as a chain of routines. StartSequence runs three scenes and starts
 * ShowWardrobe, which starts Idling, and from then on taps count. Each accepted tap moves _curStep
 * on and runs ShowSequence, until the list is used up and the popup closes. OnClickSkip cuts the
 * chain short, first to the wardrobe and after that to Skip. Present waits outside for IsDone and
 * then opens the result.
 */
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>
/// The reveal of granted costumes: four opening scenes, then one costume for each tap. It grants and saves nothing, and
/// runs on real time.
/// </summary>
[Popup(ePopupType.SUMMON_COSTUME_PRODUCTION)]
public sealed class PopupSummonCostumeProduction : PopupBase
{
    const string Continue = "Continue";
    /// <summary>
    /// Without a skip, the opening scenes last .4 + 2 + 2.25 + 1.86 + 2.3 = 8.81 seconds before the
    /// first tap counts.
    /// </summary>
    const float HoldSeconds = .4f, ShopSeconds = 2, MirrorSeconds = 2.25f, SewingSeconds = 1.86f, WardrobeSeconds = 2.3f;
    const float RattleInterval = 3, OpeningSeconds = 2.8f, TapPause = .5f;

    SceneObject goSkip = null!, goBeforeResult = null!, goResultRoot = null!, goEpicMirror = null!, goEpicOpening = null!, goNormalOpening = null!;
    List<SceneObject> listGoScene = null!;
    FigureView spineScene1 = null!, spineScene2Bg = null!, spineScene2Hero = null!, spineScene3 = null!, spineScene4 = null!, spineResult = null!;
    CellCostumeReward cellReward = null!;
    SummonCostumeSkillInitializer skillView = null!;
    Label txtTitle = null!;

    List<RewardData> _listRewardData = [];
    List<int> _listFirstGet = [];
    bool _isTouchBlocked, _isSequenceComplete;
    /// <summary>
    /// Stays at -1 until the first tap, because OnClickNext and Skip raise it before they read
    /// Current, which needs an index inside the list.
    /// </summary>
    int _curStep = -1;

    /// <summary>True once the reveal has closed.</summary>
    public bool IsDone { get; set; }

    bool HasTopGrade => _listRewardData.Exists(CellCostumeReward.IsTopGrade);
    RewardData Current => _listRewardData[_curStep];
    bool IsCurrentNewTopGrade => CellCostumeReward.IsTopGrade(Current) && _listFirstGet.Contains(Current.Spec.id);

    /// <summary>Plays the reveal for costumes that were just granted, then opens their result.</summary>
    /// <param name="isNormal">True for the normal costume summon.</param>
    public static async GameTask Present(List<RewardData> rewards, List<int> firstTimeIds, bool isNormal)
    {
        // Without a reveal popup the method ends here, and the result with its automatic break is
        // not opened either.
        if (PopupManager.CheckAndGetPopUp(ePopupType.SUMMON_COSTUME_PRODUCTION) is not PopupSummonCostumeProduction reveal) return;

        // Rewinds as well, which clears an IsDone left by an earlier showing that would end the
        // wait below at once.
        reveal.SetData(rewards, firstTimeIds);
        PopupManager.Show(ePopupType.SUMMON_COSTUME_PRODUCTION);
        await Wait.Until(() => reveal.IsDone);
        // The automatic break belongs to the result, so the gauges in the reveal are drawn before
        // it has run.
        if (reveal != null) PopupManager.Show<PopupSummonCostumeResult>()?.AutoBreakAndSetBreakDic(rewards, isNormal);
    }

    /// <summary>Call it before showing the popup.</summary>
    public void SetData(List<RewardData> listData, List<int> listFirstGet)
    {
        (_listRewardData, _listFirstGet) = (listData, listFirstGet);
        Rewind();
    }

    public override void Show()
    {
        base.Show();
        Rewind();
        SoundManager.PlaySFX(SFX.sfx_show_costume);
        // Hiding the button also turns off the back key, since OnBack looks at it.
        goSkip.SetActive(!SummonSystem.IsFirstCostumeSummon);
        StartRoutine(StartSequence(), nameof(StartSequence));
    }

    public void OnClickNext()
    {
        if (_isTouchBlocked) return;

        // With three costumes, the taps give steps 0, 1 and 2; the fourth makes it 3 and closes
        // the popup.
        if (++_curStep >= _listRewardData.Count)
        {
            OnClickClose();
            return;
        }
        // Idling would otherwise play the ready animation over the opening one on the same figure.
        StopRoutine(nameof(Idling));
        StartRoutine(ShowSequence(), nameof(ShowSequence));
    }

    public void OnClickSkip()
    {
        SoundManager.StopSFX(SFX.sfx_show_costume);
        SoundManager.StopSFX(SFX.sfx_show_costume_2);
        // Comes before the new routine starts, so that a halted ShowSequence or Idling cannot
        // unblock taps while Skip runs.
        StopAllRoutines();
        // ShowWardrobe sets the flag, so a skip during the first three scenes leads to the
        // wardrobe, and a skip from the wardrobe on passes over the costumes.
        if (_isSequenceComplete) StartRoutine(Skip(), nameof(Skip));
        else StartRoutine(ShowWardrobe(), nameof(ShowWardrobe));
    }

    public override void OnClickClose()
    {
        IsDone = true;
        StopAllRoutines(); // The next reveal could otherwise open a popup while this one fades out.
        SoundManager.StopSFX(SFX.sfx_show_costume);
        base.OnClickClose();
    }

    /// <summary>The back key skips like the button, and not at all while that is hidden.</summary>
    protected override void OnBack()
    {
        if (goSkip.IsActiveSelf) OnClickSkip();
    }

    /// <summary>
    /// Runs from ShowSequence, or from the top-grade popup when that closes, and shows the costume
    /// at _curStep in both cases.
    /// </summary>
    public void ShowCostume()
    {
        goBeforeResult.SetActive(false);
        goResultRoot.SetActive(true);
        // The closing sound is in the list too, so a quick next tap restarts it instead of
        // layering it.
        foreach (var sound in (SFX[])[SFX.sfx_show_costume, SFX.sfx_show_costume_2, SFX.sfx_show_costume_sss, SFX.sfx_show_costume_3])
            SoundManager.StopSFX(sound);
        SoundManager.PlaySFX(SFX.sfx_show_costume_3);
        cellReward.InitCell(Current, null, null);
        var costume = CostumeFigures.Find(Current.Spec.id);
        txtTitle.Text = costume.Name();
        skillView.Show(ShownSkill.Of(costume));
        spineResult.Dress(Current.Spec.id, Utils.GetHeroTailString());
    }

    /// <summary>The flow that waits for the reveal must also go on when something else closed it.</summary>
    protected override void Disabled()
    {
        base.Disabled();
        IsDone = true;
    }

    /// <summary>
    /// Taps start out blocked and are first let through by Idling.
    /// </summary>
    void Rewind() => (_curStep, IsDone, _isTouchBlocked, _isSequenceComplete) = (-1, false, true, false);

    IEnumerator<Pause> StartSequence()
    {
        listGoScene.ShowOnly(0);
        // Held still at speed 0 for .4 seconds, then set running.
        spineScene1.Puppet.Play("SC01_animation", speed: 0);
        yield return Pause.RealSeconds(HoldSeconds);
        spineScene1.Puppet.Speed = 1;
        yield return Pause.RealSeconds(ShopSeconds);

        listGoScene.ShowOnly(1);
        // A top-grade costume anywhere in the list is hinted at in about half of the reveals, so a
        // normal mirror does not rule one out.
        bool isHinted = HasTopGrade && Dice.Looks.Next(2) == 0;
        goEpicMirror.SetActive(isHinted);
        spineScene2Bg.Puppet.Play("Costume");
        spineScene2Hero.Puppet.Play(isHinted ? "2. Gacha_Epic" : "1. Gacha_Normal");
        if (isHinted) SoundManager.PlaySFX(SFX.sfx_show_costume_sss_smile);
        yield return Pause.RealSeconds(MirrorSeconds);

        listGoScene.ShowOnly(2);
        spineScene3.Puppet.Play("Costume3");
        yield return Pause.RealSeconds(SewingSeconds);

        StartRoutine(ShowWardrobe(), nameof(ShowWardrobe));
    }

    IEnumerator<Pause> ShowWardrobe()
    {
        // Set before the wait, so that a skip during the wardrobe animation already counts as the
        // second one.
        _isSequenceComplete = true;
        animator!.Fire(Continue);
        // A skip can lead here from any earlier scene, so the whole stage is set anew and not just
        // the scene.
        goResultRoot.SetActive(false);
        goEpicOpening.SetActive(false);
        goNormalOpening.SetActive(false);
        goBeforeResult.SetActive(true);
        listGoScene.ShowOnly(3);
        spineScene4.Puppet.Play("1. Start");
        yield return Pause.RealSeconds(WardrobeSeconds);

        StartRoutine(Idling(), nameof(Idling));
    }

    IEnumerator<Pause> Idling()
    {
        _isTouchBlocked = false;
        // Has no end of its own; it runs until OnClickNext stops it or StopAllRoutines is called.
        while (true)
        {
            yield return Pause.RealSeconds(RattleInterval);
            spineScene4.Puppet.Play("2. Ready");
        }
    }

    IEnumerator<Pause> ShowSequence()
    {
        SoundManager.PlaySFX(SFX.sfx_show_costume_2);
        goBeforeResult.SetActive(false);
        goResultRoot.SetActive(false);
        _isTouchBlocked = true;
        // The wardrobe opens only for the first costume. HasTopGrade looks at the whole list, so
        // the epic opening can announce a costume that comes several taps later.
        if (_curStep == 0)
        {
            (HasTopGrade ? goEpicOpening : goNormalOpening).SetActive(true);
            spineScene4.Puppet.Play(HasTopGrade ? "3.2. Open_Epic" : "3.1. Open_Normal");
            yield return Pause.RealSeconds(OpeningSeconds);
            spineScene4.Puppet.Play("4. Result");
        }

        animator!.Fire(Continue);
        // The top-grade popup calls ShowCostume itself when it closes; other costumes are shown
        // straight away.
        if (IsCurrentNewTopGrade) PopupManager.Show<PopupSummonCostumeProductionSSS>()?.SetData(Current);
        else ShowCostume();
        // Keeps one hasty double tap from passing over a costume.
        yield return Pause.RealSeconds(TapPause);
        _isTouchBlocked = false;
    }

    /// <summary>Passes over the remaining costumes; only new top-grade ones are still presented.</summary>
    IEnumerator<Pause> Skip()
    {
        _isTouchBlocked = true;
        // Begins after the costume on show: a skip at step 1 of five looks at 2, 3 and 4.
        while (++_curStep < _listRewardData.Count)
        {
            if (!IsCurrentNewTopGrade || PopupManager.Show<PopupSummonCostumeProductionSSS>() is not { } presentation) continue;

            // Waits until this presentation is inactive, so several new top-grade costumes follow
            // one another instead of piling up.
            presentation.SetData(Current);
            while (presentation.Object.IsActive) yield return Pause.Frame;
        }
        OnClickClose();
    }
}
