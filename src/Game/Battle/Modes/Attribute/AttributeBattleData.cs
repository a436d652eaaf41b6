/*
 * Supplies what differs between crystal stages and settles the result. The stage order, read as an
 * element, selects the ticket, the record and the stones, while the damage comes from the race
 * object at the moment of granting.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A crystal's stage, whose order is its element. The tier that the damage has reached sets the rewards.</summary>
public sealed class AttributeBattleData(IDamageRace race)
    : DungeonBattleData(eDungeonType.ATTRIBUTE, eStageType.DUNGEON_ATTRIBUTE, eTimeCheckType.ONLY_CLOVERBUFF)
{
    const int StoneIcons = 5;

    protected override int? TicketId => (int)ItemSystem.GetAttributeDungeonTicketByAttributeType(Element);
    protected override string LogName => base.LogName + Element;
    protected override ePopupType? ReturnPopup => ePopupType.DUGNEON_ATTRIBUTE;
    protected override string ExitSpeechKey => "R_AutoSpeech_DUNGEON_ATTRIBUTE_EXIT_1";

    /// <summary>
    /// Reads the loaded stage, so the ticket and the log name can't be asked for before SpecStage
    /// is set.
    /// </summary>
    eAttributeType Element => (eAttributeType)SpecStage!.stage_order;

    public override int GetMaxWave() => int.MaxValue;

    /// <summary>
    /// The record keeps whole numbers, with halves rounded away from zero (2.5 becomes 3), and is
    /// replaced only by a higher score. Rewards follow the unrounded damage and don't depend on a
    /// new record.
    /// </summary>
    protected override GameTask<bool> GrantRewards(List<RewardData> rewards)
    {
        var record = PDManager.Data.Dungeon.GetDungonHighScoreData(DungeonType, (int)Element);
        var score = new BigInteger(Math.Round(race.TotalDamage, MidpointRounding.AwayFromZero));
        if (score > record.GetHighScore()) record.HighScore = score.ToString();

        foreach (var reward in DungeonSystem.AttributeRewards(Element, race.TotalDamage)) ItemSystem.AddItem(reward.Spec, reward.Amount, At, Detail, rewards);
        // Five stone icons drop whatever amount was granted.
        DropIcons((int)ItemSystem.GetAttributeStoneTypeByAttributeType(Element), StoneIcons);
        return new(true);
    }

    protected override void OnRewardsClosed(IReadOnlyList<RewardData> rewards)
    {
        base.OnRewardsClosed(rewards);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.FIRST_PURCHASE, false);
    }
}
