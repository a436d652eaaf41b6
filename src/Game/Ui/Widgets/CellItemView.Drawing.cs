/*
 * Draws the bound item as its look directs; the look's flags and delegates decide which parts show
 * and where the figures come from. UpdateView runs one step per part, in a fixed order, and raises
 * Redrawn at the end. The needed copy count is worked out once and handed to both the amount text
 * and the gauge, so the two agree. UpdateNoti leaves the grey tint and the red dot alone when the
 * look has ScreenMarks.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

// Each step clears what the cell showed before.
public sealed partial class CellItemView
{
    /// <summary>The hero's experience is drawn without a frame.</summary>
    const int FramelessItem = 1011;

    const int HighestRarity = 6;

    static readonly Color MaxLevelColor = Color.Parse("#FAF971"), Dusk = Color.Parse("#8A92BE");

    Image imgFrame = null!, imgGrade = null!, imgItem = null!;
    Image goSliderFillNormal = null!, goSliderFillFull = null!, goSliderFillMerge = null!;
    Slider sliderGuage = null!;
    Label txtAmount = null!, txtLevel = null!;
    SceneObject goLevelBox = null!, goEquippedBox = null!, goNotiLock = null!, goNotiUp = null!, goNotiMerge = null!, goNotiRedDot = null!;
    List<SceneObject> listGoEquippedIdx = [];
    List<Image> listImgStep = [];
    /// <summary>
    /// These parts may be absent from a cell's layout, so each use needs a null check.
    /// </summary>
    SceneObject? goShine = null, goIconUnKnown = null, goSmelt = null, goBreakLevelBox = null, goEquippedIdxRoot = null, goType = null;
    SceneObject? goUpgradeResult = null, goLevelUpInfoRoot = null, goUpgradeRoot = null;
    Label? txtRewardAmount = null, txtSmelt = null, txtBreakLevel = null, txtLevelUpPrev = null, txtLevelUpCurr = null, txtUpgrade = null;
    Image? imgType = null;

    public SceneObject GoNotiRedDot => goNotiRedDot;
    public Label TxtLevel => txtLevel;
    [PublicAPI] public Label TxtAmount => txtAmount;
    [PublicAPI] public Slider SliderGuage => sliderGuage;
    [PublicAPI] public SceneObject GoSliderFillNormal => goSliderFillNormal.Object;
    [PublicAPI] public SceneObject GoSliderFillFull => goSliderFillFull.Object;

    public void UpdateView()
    {
        // Cleared before the early return, so that an unbound cell does not keep a request
        // pending.
        _isRequestUpdate = false;
        if (BindedData is not { } item) return;

        var look = Look;
        // A material cell takes the count from subArg instead of asking the look. Null means that
        // no count is known.
        long? needed = look.Has(CellPart.Material) ? subArg : look.Needed?.Invoke(item);
        UpdateItemImage(item, look);
        UpdateFrame(item, look);
        UpdateAmount(item, look, needed);
        UpdateGuage(item, look, needed);
        UpdateLevel(item, look);
        UpdateSmelt(item, look);
        UpdateEquipped(look.Slot?.Invoke(item));
        UpdateNoti(item, look);
        UpdateUpInfo(look);
        UpdateType(item, look);
        // Raised last, so that listeners find the cell fully drawn.
        Redrawn.Raise();
    }

    public void SetGrayScale(bool isActive)
    {
        imgFrame.IsGrey = imgGrade.IsGrey = imgItem.IsGrey = isActive;
        imgFrame.Color = isActive ? Dusk : Color.White; // plain grey would be the brightest thing in the bag
        imgType?.IsGrey = isActive;
        foreach (var step in listImgStep) step.IsGrey = isActive;
    }

    void UpdateItemImage(IItemData item, CellLook look)
    {
        bool isUnknown = look.Has(CellPart.Unknown);
        goIconUnKnown?.SetActive(isUnknown);
        imgItem.Object.SetActive(!isUnknown);
        imgItem.Color = Color.White;
        if (!isUnknown) imgItem.Picture = PictureOf(item.SpecItem, look);
    }

    /// <summary>
    /// Tries the large art first: "UI_Bow" looks for a sprite "Bow" and falls through if there is
    /// none. A costume without a sprite of its own then gets the normal costume of the weapon type
    /// in sub_type, and the rest get the item icon.
    /// </summary>
    static Picture PictureOf(SpecItem row, CellLook look)
    {
        string icon = row.icon ?? "";
        if (look.Has(CellPart.LargeArt) && icon.Replace("UI_", "") is { } large && ResourceManager.HasSprite(large))
            return ResourceManager.GetSprite(large);
        if (look.Has(CellPart.Costume) && !ResourceManager.HasSprite(icon)) return ResourceManager.GetNormalCostume((eWeaponType)row.sub_type);
        return ResourceManager.GetItemIcon(row.id, isGetThumbnailIfCan: true);
    }

    void UpdateFrame(IItemData item, CellLook look)
    {
        var row = item.SpecItem;
        bool isFramed = item.MainType is not (eItemMainType.SHOP or eItemMainType.FOR_DISPLAY) && item.Id != FramelessItem;
        // A grade needs a frame. Packages, points and currencies are framed but ungraded, while
        // shop items, display items and the frameless item have neither.
        bool isGraded = isFramed && !look.Has(CellPart.NoGrade)
            && item.MainType is not (eItemMainType.PACKAGE or eItemMainType.POINT or eItemMainType.CURRENCY);
        imgFrame.Object.SetActive(isFramed);
        if (isFramed) imgFrame.Picture = ResourceManager.GetBundle(look.Frames).GetSprite(row.rarity);
        goShine?.SetActive(row.rarity == HighestRarity && item.Unlocked);
        imgGrade.Object.SetActive(isGraded);
        if (isGraded)
            imgGrade.Picture = look.Has(CellPart.Costume) ? ResourceManager.GetGrade2Resource(row) : ResourceManager.GetGradeResource(row);

        // Stars show the sub-rarity, unless the grade icon has a number.
        bool hasSteps = item is EquipmentItem && !row.IsUseNumberGradeIcon;
        // Sets every star, so none stays lit from the item before. A sub_rarity of 2 lights the
        // first two.
        for (int i = 0; i < listImgStep.Count; i++) listImgStep[i].Object.SetActive(hasSteps && i < row.sub_rarity);
    }

    void UpdateAmount(IItemData item, CellLook look, long? needed)
    {
        bool hasAmount = item.MainType != eItemMainType.FOR_DISPLAY;
        // A relic reward's amount is its level, so a look with RelicLevel shows it in the level
        // box instead.
        bool showsReward = hasAmount && look.Has(CellPart.Reward) && !ShowsRelicLevel(item, look);
        txtRewardAmount?.Object.SetActive(showsReward && item.Amount != 0);   // a preview of the kind alone has no amount
        if (showsReward) txtRewardAmount?.Text = Utils.GetAmountTextForDisplay(item.SpecItem, item.Amount);

        txtAmount.Object.SetActive(hasAmount && !look.Has(CellPart.Reward));
        // With 3 copies held and 10 needed the text is "3/10". If the look has a query but it
        // returns null, the text is "3"; without a query or a count it is empty.
        txtAmount.Text = needed is not null ? $"{item.Amount}/{needed}" : look.Needed is not null ? item.Amount.ToString() : "";
    }

    void UpdateGuage(IItemData item, CellLook look, long? needed)
    {
        // A material cell shows its gauge even for a locked item; others need a copy query and an
        // unlocked item.
        bool isShown = look.Has(CellPart.Material) || look.Needed is not null && item.Unlocked;
        sliderGuage.Object.SetActive(isShown);
        if (!isShown) return;

        // The order matters: at the top level a merge gauge wins even when there are enough copies
        // for the full one.
        var fill = needed is null ? goSliderFillNormal
            : look.Has(CellPart.MergeGauge) && item.Level >= item.MaxLevel ? goSliderFillMerge
            : item.Amount >= needed ? goSliderFillFull
            : goSliderFillNormal;
        foreach (var each in (ReadOnlySpan<Image>)[goSliderFillNormal, goSliderFillFull, goSliderFillMerge]) each.Object.SetActive(each == fill);
        // The slider must stretch the one image left visible above.
        sliderGuage.Fill = fill;
        // The cast keeps the fraction, so 3 of 10 gives .3. A null count makes the quotient null,
        // and the gauge stands at 0.
        sliderGuage.Value = (float)item.Amount / needed ?? 0;
    }

    void UpdateLevel(IItemData item, CellLook look)
    {
        // A relic level shows even while the relic is locked.
        bool isShown = look.Has(CellPart.Level) && item.Unlocked || ShowsRelicLevel(item, look);
        goLevelBox.SetActive(isShown);
        if (isShown)
        {
            txtLevel.Text = item.Level.ToString();
            // Only the Level flag brings the top-level colour; a level shown just through
            // RelicLevel stays white.
            txtLevel.Color = look.Has(CellPart.Level) && item.Level >= item.MaxLevel ? MaxLevelColor : Color.White;
        }

        var costume = look.Has(CellPart.BreakLevel) ? item as ItemDataCostume : null;
        goBreakLevelBox?.SetActive(costume is { Unlocked: true });
        if (costume is not null) txtBreakLevel?.Text = costume.BreakLevel.ToString();
    }

    static bool ShowsRelicLevel(IItemData item, CellLook look) => look.Has(CellPart.RelicLevel) && item.MainType == eItemMainType.RELIC;

    void UpdateSmelt(IItemData item, CellLook look)
    {
        // Null for a locked item, a look without the flag or a type that cannot be smelted, and
        // the box is then hidden.
        var smelted = look.Has(CellPart.Smelt) && item.Unlocked ? item as IItemSmeltHandler : null;
        goSmelt?.SetActive(smelted is not null);
        if (smelted is not null) txtSmelt?.Text = smelted.SmeltLevel == 0 ? "-" : $"+{smelted.SmeltLevel}";
    }

    void UpdateEquipped(int? slot)
    {
        // Slot 2 shows the box, the number root and the third number. Unnumbered shows the box
        // alone, and null shows nothing, since a comparison with null is false.
        goEquippedBox.SetActive(slot is not null);
        goEquippedIdxRoot?.SetActive(slot >= 0);
        listGoEquippedIdx.ShowOnly(slot ?? CellFacts.Unnumbered);
    }

    void UpdateNoti(IItemData item, CellLook look)
    {
        bool isLocked = look.Has(CellPart.Lock) && !item.Unlocked;
        goNotiLock.SetActive(isLocked);
        goNotiUp.SetActive(look.Has(CellPart.Growth) && CellFacts.CanLevelUp(item));
        goNotiMerge.SetActive(look.Has(CellPart.Growth) && CellFacts.CanMerge(item));
        // The tint and the dot then belong to the screen, and a redraw must not overwrite them.
        // The lock, level-up and merge marks above are still updated.
        if (look.Has(CellPart.ScreenMarks)) return;

        SetGrayScale(isLocked);
        goNotiRedDot.SetActive(look.HasDot?.Invoke(item) == true);
    }

    /// <summary>
    /// Resets just the two marks that UpdateNoti skips under ScreenMarks.
    /// </summary>
    void ClearMarks()
    {
        SetGrayScale(false);
        goNotiRedDot.SetActive(false);
    }

    void UpdateUpInfo(CellLook look)
    {
        goUpgradeResult?.SetActive(look.Has(CellPart.LevelUpResult | CellPart.MergeResult));
        goLevelUpInfoRoot?.SetActive(look.Has(CellPart.LevelUpResult));
        goUpgradeRoot?.SetActive(look.Has(CellPart.MergeResult));
    }

    void UpdateType(IItemData item, CellLook look)
    {
        bool isShown = look.Has(CellPart.Region);
        goType?.SetActive(isShown);
        // For items drawn with Region, sub_type picks the sprite in the region bundle. When
        // hidden, the old picture is left in place.
        if (isShown) imgType?.Picture = ResourceManager.GetBundle(eSpriteBundle.REGION_ICON).GetSprite(item.SpecItem.sub_type);
    }
}
