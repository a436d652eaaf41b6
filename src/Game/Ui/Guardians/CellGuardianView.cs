/*
 * Shows a guardian's portrait and keeps it in step with the data. InitCell binds the record and
 * the click action, then Follow subscribes to the guardian's changes and to equipping, and draws.
 * Enabling the cell runs Follow again. Selection size and the dungeon's attribute bonus are set
 * apart from this, by the cell's owner.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guardians;

/// <summary>A guardian's portrait: locked, awakened or equipped. It grows while it is selected.</summary>
public sealed class CellGuardianView : Component
{
    const float ON_SIZE = 1.25f, GrowSeconds = .3f;

    public eGuardianType guardianType;

    SceneObject goUnlocked = null!, golocked = null!, goBonusArrow = null!, rtLooks = null!;
    SceneObject? goEquipped = null;
    RedDotUI? redDot = null;
    Image imgAttributeIcon = null!;

    Func<GuardianData?>? _func;
    float originWidth;

    public GuardianData? BindedData { get; private set; }
    public eGuardianType GuardianType => guardianType;

    public void InitCell(GuardianData bindedData, Func<GuardianData?>? clickAction)
    {
        (BindedData, _func) = (bindedData, clickAction);
        redDot?.SetKey($"SKY_ISLAND/GUARDIAN/{bindedData.Id}");
        Follow();
    }

    public void UpdateView()
    {
        if (BindedData is not { } guardian) return;

        goUnlocked.SetActive(guardian.Unlocked);
        golocked.SetActive(!guardian.Unlocked);
        goEquipped?.SetActive(guardian.Unlocked && PDManager.Data.Guardian.EquippedId == guardian.Id);
    }

    public void OnClick() => _func?.Invoke();

    public void SetSelected(bool isSelected)
    {
        // Zero means not measured yet. The width is stored before the first tween alters it; a
        // cell 200 wide grows to 250 at 1.25.
        if (originWidth == 0) originWidth = Object.Rect!.Width;
        // Starts from the present scale, so a change of selection midway continues without a jump,
        // and the shared id makes the new tween replace the running one.
        Tweens.Number(this, rtLooks.Scale.X, isSelected ? ON_SIZE : 1, GrowSeconds, static (cell, size) =>
        {
            cell.rtLooks.Scale = new Vector3(size);
            // Scaling rtLooks does not set the cell's own width, so the width is moved along with
            // it.
            cell.Object.Rect!.Width = cell.originWidth * size;
        }).Replaces(new TweenId("SetSelected_", Id)).RealTime();
    }

    /// <param name="bonusType">The attribute that the dungeon favours.</param>
    public void SetAttributeBonus(int bonusType)
    {
        // The guardian type's number doubles as the attribute's, for the sprite and for the
        // comparison with bonusType. The cell must be bound first.
        int attribute = (int)BindedData!.Type;
        imgAttributeIcon.Object.SetActive(true);
        imgAttributeIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite(attribute);
        goBonusArrow.SetActive(bonusType == attribute);
    }

    protected override void Enabled() => Follow();

    void Follow()
    {
        // The cell can be enabled before InitCell has bound a guardian.
        if (BindedData is null) return;

        // Both InitCell and Enabled come here; without this, updates would run twice or still
        // follow the previous guardian.
        UnsubscribeAll();
        Subscribe(BindedData.OnUpdateProperty, UpdateView);
        Subscribe(PDManager.Data.Guardian.OnEquippedGuardianUpdated, UpdateView);
        UpdateView();
    }
}
