namespace Thornvale.Game.Ui.Equipment;

/// <summary>An item's equipped or owned stats, with the label that shows a smelt's gain.</summary>
public sealed class ItemStatsView : Component
{
    const string GainTween = "PlayStatAnim_";
    const float GainDelay = .4f, CountTime = .5f, GainRest = .6f;

    List<CellStatView> listCell = null!;
    SceneObject goGain = null!;
    Label txtGain = null!;

    IReadOnlyDictionary<eStat, StatModifier> stats = new Dictionary<eStat, StatModifier>();

    TweenId Gaining => new(GainTween, Id);

    /// <summary>Shows the stats of a newly selected item without animation.</summary>
    public void Show(IReadOnlyDictionary<eStat, StatModifier> shown)
    {
        Tweens.Kill(Gaining);
        HideGain();
        stats = shown;
        foreach (var (index, cell) in listCell.Index()) cell.Object.SetActive(index < stats.Count);
        foreach (var (cell, (stat, modifier)) in listCell.Zip(stats)) cell.InitCell(stat, modifier.Value);
    }

    /// <summary>Counts up to new values of the same item. A running gain animation delays this.</summary>
    public void CountTo(IReadOnlyDictionary<eStat, StatModifier> grown)
    {
        stats = grown;
        if (!Tweens.IsPlaying(Gaining)) Count();
    }

    /// <summary>Shows the gain, then counts up. Repeated calls during a hold count up immediately.</summary>
    /// <param name="gain">In ten-thousandths.</param>
    public void PlayStatAnim(double gain)
    {
        if (Tweens.IsPlaying(Gaining)) Count();
        HideGain();
        txtGain.Text = $"+{gain / 100:#,##0.##}%";
        goGain.SetActive(true);
        Tweens.Sequence().Pause(GainDelay).Call(Count).Pause(GainRest).Call(Count).Call(HideGain).Tween.Replaces(Gaining).RealTime();
    }

    void Count()
    {
        foreach (var (cell, modifier) in listCell.Zip(stats.Values)) cell.UpdateView(modifier.Value, CountTime);
    }

    void HideGain() => goGain.SetActive(false);
}
