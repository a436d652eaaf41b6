using JetBrains.Annotations;
using Thornvale.Game.Ui.Dungeons;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The loadout for the guild raid, which takes no tickets. No screen shows it, because that battle is fought with the usual gear.</summary>
[PublicAPI]
public sealed class GuildRaidPresetView : DungeonPresetView
{
    public override void EnterProcess()
    {
        base.EnterProcess();
        PopupManager.Hide<PopupGuildRaid>();
    }

    /// <summary>This view shows no ticket.</summary>
    public override void UpdateTicket() { }

    protected override bool HasBonus(eAttributeType element) => (int)element == PopupGuildRaid.currBoss?.weak_attribute;
}
