using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>
/// Shows an item, currency or reward, and redraws when the item changes while the cell is enabled. Binding resets it completely, so
/// cells can be pooled.
/// </summary>
public sealed partial class CellItemView : Component
{
    const float RedrawSeconds = .1f, SmallestFont = 20;
    const string QuestEffect = "cell_quest";

    /// <summary>Indexed by rarity - 1.</summary>
    static readonly string[] RewardEffects = ["cell_reward", "cell_reward", "cell_reward", "cell_reward_s", "cell_reward_ss", "cell_reward_sss"];

    static readonly Color Taken = new(.6f, .6f, .6f, 1);

    readonly Action requestUpdate;
    SceneObject goRoot = null!;
    SceneObject? goSelectedLongSquare = null, goBtn = null, goBonusArrow = null, goNew = null;
    Button? BtnEquip = null, BtnUnequip = null;
    Image? imgAttributeIcon = null;
    EffectView? psReward = null, psRewardQuest = null;
    eItemCellViewType _viewType;
    Action<IItemData>? _callback;
    bool fitsCell = false;
    bool _isRequestUpdate, isReward;
    double redrawAt;

    public CellItemView() => requestUpdate = RequestUpdateView;

    /// <summary>The amount that a SKILL_MATERIAL cell counts towards.</summary>
    public long subArg { get; set; }

    public IItemData? BindedData { get; private set; }

    /// <summary>Raised after each redraw, which overwrites any changes that the screen made to the cell.</summary>
    public Callbacks Redrawn { get; } = new();

    CellLook Look => CellLook.Of(_viewType);

    protected override void Created()
    {
        Get<Button>()?.Clicked.Add(OnClick);
        if (fitsCell) FitCell();
    }

    protected override void Enabled() => Watch();

    protected override void Update()
    {
        if (_isRequestUpdate && Time.RealTotal >= redrawAt) UpdateView();
    }

    protected override void Disabled()
    {
        imgAttributeIcon?.Object.SetActive(false);
        HideRewardFx();
        Unwatch();
    }

    /// <summary>Binds a reward. An item type that cells cannot show leaves the cell unchanged.</summary>
    public void InitCell(eItemCellViewType viewType, RewardData rewardData, Action<IItemData>? callback = null)
    {
        if (CellFacts.RecordOf(rewardData) is { } record) Bind(viewType, record, callback, isReward: true);
    }

    /// <param name="data">Null empties the cell.</param>
    public void InitCell(eItemCellViewType viewType, IItemData? data, Action<IItemData>? callback = null) =>
        Bind(viewType, data, callback, isReward: false);

    /// <summary>Binds a result of quick growth.</summary>
    /// <param name="obj">The level before, or the number of merges.</param>
    public void InitCell(eItemCellViewType viewType, IItemLevelUpHandler data, Action<IItemData>? callback, long obj)
    {
        InitCell(viewType, new RewardData(data.SpecItem, 0), callback);
        if (Look.Has(CellPart.MergeResult)) txtUpgrade?.Text = obj.ToString();
        if (!Look.Has(CellPart.LevelUpResult)) return;

        txtLevelUpPrev?.Text = obj.ToString();
        txtLevelUpCurr?.Text = data.Level.ToString();
    }

    /// <summary>Requests within a tenth of a second are batched into one redraw.</summary>
    public void RequestUpdateView()
    {
        if (!_isRequestUpdate) redrawAt = Time.RealTotal + RedrawSeconds;
        _isRequestUpdate = true;
    }

    /// <summary>Shows the "new" mark until the next binding.</summary>
    /// <param name="zoom">The scale at which the cell is shown. The mark does not shrink with it, so that it stays readable.</param>
    public void MarkNew(float zoom = 1)
    {
        goNew?.Scale = new Vector3(MathF.Max(1, 1 / zoom));
        goNew?.SetActive(true);
    }

    /// <summary>Enables or disables the cell's button until the next binding.</summary>
    public void SetPressable(bool isPressable) => Get<Button>()?.IsEnabled = isPressable;

    public void SetSelected(bool active)
    {
        goBtn?.SetActive(false);
        goSelectedLongSquare?.SetActive(active && Look.Has(CellPart.Selection));
    }

    /// <summary>In a preset editor, shows the equip or unequip button on the selected cell.</summary>
    public void SetSelectedOnPreset(bool active, bool isEquipped, bool activeUnEquipButton, Action action)
    {
        goBtn?.SetActive(active);
        imgItem.Color = !active && isEquipped ? Taken : Color.White;
        if (!active) return;

        BtnEquip?.Object.SetActive(!isEquipped);
        BtnUnequip?.Object.SetActive(isEquipped && activeUnEquipButton);
        var clicked = (isEquipped ? BtnUnequip : BtnEquip)?.Clicked;
        clicked?.Clear();
        clicked?.Add(action);
    }

    public void SetAttributeBonus(bool active, eAttributeType attributeType)
    {
        if (imgAttributeIcon is null) return;

        imgAttributeIcon.Object.SetActive(true);
        imgAttributeIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite((int)attributeType);
        goBonusArrow?.SetActive(active);
    }

    /// <summary>Plays the reward effect of the item's grade.</summary>
    public void PlayRewardFx()
    {
        HideRewardFx();
        if (_viewType is eItemCellViewType.QUEST_DAILY or eItemCellViewType.QUEST_ACHIEVEMENT) Play(psRewardQuest, QuestEffect);
        if (_viewType == eItemCellViewType.QUEST_ACHIEVEMENT || BindedData is null) return;

        if (RewardEffects.ElementAtOrDefault(BindedData.SpecItem.rarity - 1) is { } effect) Play(psReward, effect);
    }

    public void OnClick()
    {
        if (BindedData is not { } item) return;

        if (_callback is not null) _callback(item);
        else if (item.MainType == eItemMainType.CURRENCY && !PopupCurrencyInfo.TryShow((eCurrencyType)item.Id)) return;
        SoundManager.PlayClick();
    }

    /// <summary>Scales the drawing to the cell's size, and keeps the amount large enough to read.</summary>
    void FitCell()
    {
        float zoom = Object.Rect!.Width / goRoot.Rect!.Width;
        goRoot.Scale = new Vector3(zoom);
        if (zoom * goLevelBox.Scale.X < 1) goLevelBox.Scale = new Vector3(1.01f / zoom);
        txtRewardAmount?.FontSize = MathF.Max(txtRewardAmount.FontSize, MathF.Ceiling(SmallestFont / zoom));
    }

    void Bind(eItemCellViewType viewType, IItemData? data, Action<IItemData>? callback, bool isReward)
    {
        Unwatch();
        if (viewType != _viewType) ClearMarks();
        (BindedData, _viewType, _callback, this.isReward) = (data, viewType, callback, isReward);
        // A currency is always clickable: it opens its description.
        SetPressable(callback is not null || data?.MainType == eItemMainType.CURRENCY);
        goRoot.SetActive(data is not null);
        goNew?.SetActive(false);
        UpdateView();
        if (IsRunning) Watch();
        SetSelected(false);
        CheckTutorial();
    }

    void Watch()
    {
        // PERF: a reward never changes, while the gold balance changes many times a second.
        if (BindedData is not null && !isReward) Subscribe(ItemSystem.ChangesOf(BindedData.Id), requestUpdate);
    }

    void Unwatch()
    {
        UnsubscribeAll();
        _isRequestUpdate = false;
    }

    void HideRewardFx()
    {
        psReward?.Object.SetActive(false);
        psRewardQuest?.Object.SetActive(false);
    }

    static void Play(EffectView? view, string effect)
    {
        view?.Effect = effect;
        view?.Object.SetActive(true);
    }
}
