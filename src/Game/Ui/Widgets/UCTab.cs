using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>A tab of a <see cref="UCTabGroup"/>. It bounces when clicked.</summary>
public sealed class UCTab : Tab
{
    const float Pop = 1.06f;

    [PublicAPI]
    public Callbacks<int> OnTabClickEvent { get => Tapped; set => Tapped = value; }

    /// <summary>The id within the group, not the instance id.</summary>
    public new int Id => Number;

    /// <inheritdoc cref="Tab.IgnoresSecondTap"/>
    [PublicAPI]
    public bool isIgnoreSelectAgain { get => IgnoresSecondTap; set => IgnoresSecondTap = value; }

    [PublicAPI]
    public void SetSelect(bool isSelect) => Choose(isSelect);

    protected override void Created() => Tapped.Add(Bounce);

    void Bounce(int id) => Utils.TweenBounceObject(Object, Pop);
}
