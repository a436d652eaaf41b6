namespace Thornvale.Game.Ui.Summon;

/// <summary>A banner whose odds grow with its level, and which may give draws for advertisements.</summary>
public abstract class SummonViewLevelled : SummonViewBase
{
    SummonLevelView levelView = null!;
    SummonAdView? adView = null;

    public override void Init()
    {
        levelView.Clear();
        base.Init();
    }

    protected override void Draw(SummonData record)
    {
        base.Draw(record);
        levelView.Show(record);
        adView?.Show(record, UpdateView);
    }
}
