namespace Thornvale.Game.Ui.Guilds;

/// <summary>The loadout for the guild raid, which takes no tickets.</summary>
public sealed class GuildRaidPresetView : DungeonPresetView
{
    public override void EnterProcess()
    {
        base.EnterProcess();
        Object.GetInParents<PopupGuildRaid>()?.OnEntered();
    }

    public override void UpdateTicket() { }

    protected override bool HasBonus(eAttributeType element) => (int)element == PopupGuildRaid.currBoss?.weak_attribute;
}
