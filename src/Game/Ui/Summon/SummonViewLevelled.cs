namespace Thornvale.Game.Ui.Summon;

/// <summary>A summon view with a summon level and, optionally, advert summons.</summary>
public abstract class SummonViewLevelled : SummonViewBase
{
    SummonLevelView levelView = null!;
    SummonAdView? adView = null;

    public override void Init()
    {
        levelView.Clear();
        base.Init();
    }

    public void CheckAdTimer() => adView?.CheckAdTimer();

    protected override void Draw(SummonData record)
    {
        base.Draw(record);
        levelView.Show(record);
        adView?.Show(record, UpdateView);
    }
}
