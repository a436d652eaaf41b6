/*
 * Holds the player's weapon skills, with ids taken from the skill links of the weapon table. The
 * overrides give EntryCollection the stored list, the ids that exist and the way to build an
 * entry; lookups go through Find. InitData prepares each entry and its level effect, and
 * ResetSkill returns the spent scrolls and puts the levels back to 1.
 */
using Google.Protobuf.Collections;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Items;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The active skills of all weapons. Weapons of one family may share them.</summary>
public sealed partial class PlayerSkill : EntryCollection<SkillData>, IPlayerDataBase
{
    private protected override RepeatedField<SkillData> Entries => Skills;
    private protected override IEnumerable<int> KnownIds => SpecCall.GetAllItemByType(eItemMainType.WEAPON).SelectMany(SkillsOf);

    public void CheckData() => InitInventory();

    public void InitData()
    {
        foreach (var skill in DicItems.Values)
        {
            skill.Init();
            skill.UpdateLevelEffect();
        }
    }

    public SkillData? GetSkillData(int skillId) => Find(skillId);

    /// <summary>Returns a new list, in the order of the weapon table.</summary>
    public List<SkillData> GetSkillsByWeaponType(int weaponType) =>
        [.. WeaponsOf(weaponType).SelectMany(SkillsOf).Distinct().Select(Find).OfType<SkillData>()];

    /// <summary>Refunds all scrolls and resets the skills and masteries. The caller pays first.</summary>
    public void ResetSkill()
    {
        long refund = PDManager.Data.Skill.TotalUsedSkillScroll;
        // A failed refund returns here, before any level or total has changed, so the scrolls stay
        // spent and the skills keep their levels.
        if (!ItemSystem.AddItem((int)eCurrencyType.SKILL_SCROLL_ALL, refund, LogManager.Nowhere, LogManager.Nowhere)) return;

        TotalUsedSkillScroll = 0;
        foreach (var skill in Skills) skill.SetLevelForce(1);
        PDManager.Data.Mastery.HardResetMastery();
        _ = PDManager.SaveImmediately(eUserData.Skill);
        LogManager.SKILL_RESET(refund);
    }

    /// <summary>
    /// Takes the weapon type from the first weapon whose link lists the id. An id that no weapon
    /// links makes First throw.
    /// </summary>
    private protected override SkillData NewEntry(int id) => new(id, SpecCall.GetAllItemByType(eItemMainType.WEAPON).First(weapon => SkillsOf(weapon).Contains(id)).sub_type);

    static IEnumerable<SpecItem> WeaponsOf(int weaponType) => SpecCall.GetAllItemByType(eItemMainType.WEAPON).Where(weapon => weapon.sub_type == weaponType);

    static int[] SkillsOf(SpecItem weapon) =>
        SpecCall.GetSkillLink(weapon.id) is { } link ? [link.active_skill_id_01, link.active_skill_id_02, link.active_skill_id_03] : [];
}
