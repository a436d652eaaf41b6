using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Raid;

/// <summary>The result of a raid beside the player's record. It opens empty and is filled when the server has answered.</summary>
public abstract class RaidResultPopup : ResultPopup
{
    static readonly Color RecordColor = Color.Parse("#F9F871");

    // Set by the template.
    protected SceneObject goCurrentRecord = null!;
    protected Label txtCurrBossLevel = null!;
    SceneObject goFrontBlock = null!, goNewRecord = null!;
    Label txtHighestBossLevel = null!;

    public override void Show()
    {
        base.Show();
        SetFrontBlockActive(true);
        SetReward([]);
        txtHighestBossLevel.Text = "";
        goNewRecord.SetActive(false);
    }

    /// <summary>Blocks late clicks that were meant for the battle.</summary>
    public void SetFrontBlockActive(bool active) => goFrontBlock.SetActive(active);

    public abstract void SetReward(IReadOnlyList<RewardData> listReward);

    public virtual void SetLevelInfo(long previous, long current)
    {
        bool isRecord = previous < current;
        txtCurrBossLevel.Text = current.ToString();
        txtHighestBossLevel.Text = $"{"GuildRaidDungeon_Reward_HighestRecord".Localize()} {Math.Max(previous, current)}";
        txtHighestBossLevel.Color = isRecord ? RecordColor : Color.White;
        goNewRecord.SetActive(isRecord);
        goCurrentRecord.SetActive(!isRecord);
    }

    protected override void ShowComplete()
    {
        base.ShowComplete();
        SetFrontBlockActive(false);
    }
}
