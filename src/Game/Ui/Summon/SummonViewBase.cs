namespace Thornvale.Game.Ui.Summon;

/// <summary>Base class of the summon banners, with one button for each price. It follows the banner's record while enabled.</summary>
public abstract class SummonViewBase : Component
{
    protected List<ButtonSummon> listButtonSummon = null!;

    TabContentSummon.eSummonViewType viewType = TabContentSummon.eSummonViewType.NONE;
    SummonData? _summonData;

    public TabContentSummon.eSummonViewType ViewType => viewType;

    /// <summary>The banner's current record; null in a theme without this banner.</summary>
    public abstract SummonData? Record { get; }

    protected static PlayerSummon Summons => PDManager.Data.Summon;

    /// <summary>Call each time the banner is shown.</summary>
    public virtual void Init()
    {
        UnsubscribeAll();
        _summonData = Record;
        Subscribe(_summonData?.OnPropertyUpdated, UpdateView);
        UpdateView();
    }

    public void UpdateView()
    {
        if (_summonData is not null) Draw(_summonData);
    }

    protected virtual void Draw(SummonData record) => ButtonSummon.Bind(listButtonSummon, record, isAd: false, UpdateView);
}
