/*
 * Adds a click sound to tab selection and gives subclasses one place to extend it. Select is
 * sealed and forwards to OnTabSelect, which performs the base selection.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>The game's tab group: adds the click sound.</summary>
public class UCTabGroup : TabGroup
{
    public Callbacks<int> OnTabSelectEvent { get => Selected; set => Selected = value; }

    /// <inheritdoc cref="TabGroup.Current"/>
    [PublicAPI]
    public int CurId => Current;

    [PublicAPI]
    public bool SelectorFlag => Marker != null;

    public sealed override void Select(int number) => OnTabSelect(number);

    /// <inheritdoc cref="TabGroup.SelectQuietly"/>
    public void SelectTab(int id) => SelectQuietly(id);

    /// <inheritdoc cref="TabGroup.PointTo"/>
    [PublicAPI]
    public void ForceMoveSelector(int id) => PointTo(id);

    protected virtual void OnTabSelect(int id)
    {
        // An id without a tab changes no selection and plays no sound. Overrides run their own
        // code regardless.
        if (Find(id) is null) return;

        base.Select(id);
        SoundManager.PlayClick();
    }
}
