namespace Thornvale.Game.Ui.Summon;

/// <summary>One banner with a button for each of its prices. While it is seen it follows the player's record of that banner.</summary>
public abstract class SummonViewBase : Component
{
    protected List<ButtonSummon> listButtonSummon = null!;

    eSummonViewType viewType = eSummonViewType.NONE;
    SummonData? _summonData;

    public eSummonViewType ViewType => viewType;

    /// <summary>The player's record of the banner as it is now; none in a theme that hasn't the banner.</summary>
    public abstract SummonData? Record { get; }

    protected static PlayerSummon Summons => PDManager.Data.Summon;

    /// <summary>To be called at every showing.</summary>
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
