/*
 * Keeps one summon view active according to _viewType. Tab clicks, the reservation and the end of
 * a pick-up go through SelectTab, which stores the type, redraws the views if it changed and
 * resizes the tabs. While the page is enabled, each TimeManager tick checks whether the pick-up
 * has ended or its banner has changed. The odds and card option panels lie outside this choice and
 * are hidden on opening, on closing and on each accepted selection.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Summon;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summon;

/// <summary>The summon page: one summon view at a time, its tab buttons and the odds panels.</summary>
[TabContent(eTabMenuType.SUMMON)]
public sealed class TabContentSummon : TabContentMuffling
{
    /// <summary>
    /// The values from 0 up are positions in listTabs and the numbers that SelectTab(int) casts, so
    /// renumbering them would select the wrong tabs.
    /// </summary>
    public enum eSummonViewType { NONE = -1, SPECIAL = 0, EQUIPMENT = 1, PET = 2, MONSTER_CARD = 3, COSTUME = 4, RING = 5 }

    SummonProbabilityTableView probView = null!;
    SummonCostumeProbabilityTableView costumeProbView = null!;
    SummonMonsterCardProbabilityTableView monsterCardProbView = null!;
    SubPanel goMonsterCardOptionView = null!;
    SceneObject goSpecialTabLock = null!;

    /// <summary>In the order of <see cref="eSummonViewType"/>.</summary>
    List<SummonTabBtnSizeChanger> listTabs = null!;

    List<SummonViewBase> listSummonView = null!;
    eSummonViewType _viewType = eSummonViewType.EQUIPMENT, _reservedViewType = eSummonViewType.NONE;
    /// <summary>
    /// The special summon as of the last UpdateView; a tick that finds a different one redraws the
    /// page.
    /// </summary>
    SummonData? shownBanner;
    bool _initialized;

    static PlayerSummon Summons => PDManager.Data.Summon;

    protected override void Enabled() => Subscribe(TimeManager.OnTick, UpdateActivePickUpView);

    public override void Open()
    {
        base.Open();
        // Only the first opening chooses a starting view. An opening during the tutorial counts as
        // the first but keeps the current type, which starts as EQUIPMENT.
        if (!_initialized && !TutorialManager.IsPlaying) SelectTab(Summons.IsPickUpEnd() ? eSummonViewType.EQUIPMENT : eSummonViewType.SPECIAL);
        _initialized = true;
        UpdateActivePickUpView();
        // Comes after the starting choice and the pick-up check, so that a reservation overrides
        // both.
        if (_reservedViewType != eSummonViewType.NONE) SelectTab(_reservedViewType);

        SetActiveOffProbViews();
        // SelectTab redraws only when the type changes, so this call is what initialises the view
        // again when the page reopens on the same one.
        UpdateView();
        UpdateTabsScale();
    }

    public override void Close()
    {
        base.Close();
        SetActiveOffProbViews();
    }

    [PublicAPI]
    public void SelectTab(int idx) => SelectTab((eSummonViewType)idx);

    public void SelectTab(eSummonViewType viewType)
    {
        OnTabSelectEvent(viewType);
        // Runs after a refused selection too, so the enlarged tab still matches _viewType.
        UpdateTabsScale();
    }

    /// <summary>From now on the page always opens on this view.</summary>
    public void ReserveSelectTab(eSummonViewType viewType) => _reservedViewType = viewType;

    public void OnClickProb()
    {
        // With no view of the current type, or a view without a record, the click does nothing.
        if (listSummonView.Find(view => view.ViewType == _viewType)?.Record is not { } record) return;

        // Equipment and pet odds depend on the summon level, special and costume odds on the
        // summon type alone.
        if (_viewType is eSummonViewType.EQUIPMENT or eSummonViewType.PET) probView.Show(record.SummonType, record.Level);
        else if (_viewType is eSummonViewType.SPECIAL or eSummonViewType.COSTUME) costumeProbView.Show(record.SummonType);
        else monsterCardProbView.Show();
    }

    public void ShowCardOptions() => goMonsterCardOptionView.Open();

    void OnClickTab(eSummonViewType viewType) => SelectTab(viewType);

    void OnTabSelectEvent(eSummonViewType viewType)
    {
        // Without an active pick-up the special tab is refused, and the view, the panels and the
        // click sound are left alone.
        if (viewType == eSummonViewType.SPECIAL && SummonSystem.GetActivePickUpSummon() is null) return;

        if (viewType != _viewType)
        {
            _viewType = viewType;
            UpdateView();
        }
        SetActiveOffProbViews();
        SoundManager.PlayClick();
    }

    void UpdateActivePickUpView()
    {
        bool isOver = Summons.IsPickUpEnd();
        listTabs[(int)eSummonViewType.SPECIAL].Object.SetActive(!isOver);
        // A pick-up that ends while its view is open moves the player to COSTUME, because its tab
        // has just been hidden.
        if (isOver && _viewType == eSummonViewType.SPECIAL && !TutorialManager.IsPlaying) SelectTab(eSummonViewType.COSTUME);
        // One special banner can follow another while the page is open.
        if (shownBanner != Summons.CurrSpecialSummonData) UpdateView();
    }

    void UpdateView()
    {
        shownBanner = Summons.CurrSpecialSummonData;
        goSpecialTabLock.SetActive(shownBanner is null);
        if (MayShow(_viewType)) SetActiveView(_viewType);
    }

    /// <summary>
    /// SPECIAL needs both a current banner and the costume unlock. NONE and RING fall to the last
    /// case and are never shown.
    /// </summary>
    static bool MayShow(eSummonViewType viewType) => viewType switch
    {
        eSummonViewType.EQUIPMENT or eSummonViewType.MONSTER_CARD => true,
        eSummonViewType.PET => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON_PET),
        eSummonViewType.COSTUME => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON_COSTUME),
        eSummonViewType.SPECIAL => Summons.CurrSpecialSummonData is not null && MayShow(eSummonViewType.COSTUME),
        _ => false,
    };

    void SetActiveView(eSummonViewType viewType)
    {
        foreach (var view in listSummonView)
        {
            view.Object.SetActive(view.ViewType == viewType);
            if (view.ViewType == viewType) view.Init();
        }
    }

    void UpdateTabsScale()
    {
        // The position in the list is compared with the enum value, so PET selects index 2, the
        // third tab.
        foreach (var (index, tab) in listTabs.Index()) tab.SetSelected(index == (int)_viewType);
    }

    void SetActiveOffProbViews()
    {
        probView.Object.SetActive(false);
        costumeProbView.Object.SetActive(false);
        monsterCardProbView.Object.SetActive(false);
        goMonsterCardOptionView.Object.SetActive(false);
    }
}
