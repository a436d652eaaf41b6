using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Practice;

/// <summary>
/// Turns the running stage into a test arena for single skills: no waves spawn, the enemies neither move nor die, and the hero only uses
/// the skills that <see cref="Use"/> starts.
/// </summary>
public sealed class SkillSandbox : Component
{
    const string Key = "PRACTICE";
    const double DummyHp = 1e9, MasteryRate = 2500;

    /// <summary>The families as the rows of skills spell them, in the order of <see cref="eWeaponType"/>.</summary>
    public static readonly string[] Families = ["Rapier", "Hammer", "Gatling", "Spear", "CrossBow", "Shan"];

    static Hero Hero => InGameManager.Hero!;
    static BattleController Battle => InGameManager.Battle!;
    static PlayerData Player => PDManager.Data;

    /// <summary>The <c>prefab_key</c> of each skill with which something begins: two normal attacks, three active and two special ones.</summary>
    public static IEnumerable<string> SkillsOf(string family)
    {
        var link = WeaponOf(family).SpecSkillLink!;
        int[] ids = [link.normal_skill_id_01, link.normal_skill_id_02, link.active_skill_id_01, link.active_skill_id_02, link.active_skill_id_03];
        return ids.Concat(CostumesOf(family).Select(static costume => costume.SpecCostume.skill_id))
            .Select(static id => SpecCall.GetSkill(id)?.prefab_key).OfType<string>().Distinct();
    }

    /// <summary>To be called when a stage has begun, and again after each new beginning.</summary>
    public static void Open()
    {
        Player.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.SKILL_SLOT_SECOND));
        Player.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.SKILL_SLOT_THIRD));
        Battle.CancelAllTokensFor();
        Battle.ClearEnemy();
        Battle.SetState(eBattleState.BATTLE);
        Hero.Object.GetOrAdd<SkillSandbox>();
        Hero.CancelForceMove();
        Hero.Object.WorldPosition = Vector3.Zero;
        Hero.fsmModule!.ChangeState(eUnitState.IDLE);
        Hero.fsmModule.SetLock(true);
    }

    /// <summary>Hands the hero the weapon, and the costume if it takes one.</summary>
    public static SkillBase Arm(string prefabKey)
    {
        string family = Families.First(name => prefabKey.StartsWith(name, StringComparison.Ordinal));
        var weapon = WeaponOf(family);
        int slot = Array.IndexOf(Families, family) / 2;
        Player.Weapon.AddItem(weapon.Id, 1);
        Player.Weapon.EquipItem(weapon.Id, slot);
        Player.Weapon.SetSelectedIdx(slot);
        if (CostumesOf(family).FirstOrDefault(one => SpecCall.GetSkill(one.SpecCostume.skill_id)?.prefab_key == prefabKey) is not { } costume)
            return Hero.Module<HeroWeaponModule>()!.CurSelected!.DicSkill.Values.First(skill => skill.Spec.prefab_key == prefabKey);
        Player.Costume.AddItem(costume.Id, 1);
        Player.Costume.EquipItem(costume.Id);
        return Hero.Module<HeroCostumeModule>()!.CurSelected!.Skill!;
    }

    /// <summary>Until the battle begins anew.</summary>
    public static void Grant(eHeroEffect effect, double value)
    {
        Battle.AddVolatileEffect(effect, value);
        HeroEffectSystem.UpdateStageVolatileEffect();
    }

    /// <summary>All masteries of single skills: one hit more where they count hits, else a quarter more.</summary>
    public static void GrantMasteries()
    {
        foreach (var effect in Enum.GetValues<eHeroEffect>())
        {
            if (effect.ToEnumString().Split('_') is not ["SKILL", _, "1" or "2" or "3", var kind, ..]) continue;
            Grant(effect, kind == "ADD" ? 1 : MasteryRate);
        }
    }

    /// <param name="places">From the hero.</param>
    public static List<UnitBase> PlaceDummies(params IReadOnlyList<Vector3> places)
    {
        var kinds = Battle.StageData!.CurWaveSpawn;
        SpecSpawn[] rows = [.. places.Select((_, i) => new SpecSpawn { monster_id = kinds[i % kinds.Count].monster_id, monster_count = 1 })];
        var dummies = UnitSpawner.SpawnEnemy(CancellationToken.None, rows, places).GetAwaiter().GetResult();
        foreach (var (dummy, place) in dummies.Zip(places))
        {
            dummy.Object.WorldPosition = Hero.Position + place;
            dummy.StatModule.AddModifier(eStat.max_hp, new StatModifier(DummyHp, eStatMode.FLAT, default, -1), Key);
            dummy.StatModule.Parameter.Heal(dummy.StatModule.Parameter.MaxHp);
            dummy.fsmModule!.SetLock(true);
            dummy.UpdateDirection();
        }
        return dummies;
    }

    /// <summary>Now, whatever its cool-down, its slot or the distance say.</summary>
    public static void Use(SkillBase skill)
    {
        var states = Hero.fsmModule!;
        Hero.UpdateFindTarget();
        Hero.UpdateDirection();
        states.ChangeState(eUnitState.IDLE);
        states.SetLock(false);
        Hero.SetCurPlayingSkill(skill);
        states.ChangeState(skill.Parameter!.SkillType == eSkillType.NORMAL_ATTACK ? eUnitState.ATTACK : eUnitState.SKILL);
    }

    protected override void LateUpdate()
    {
        bool isIdle = Hero.fsmModule!.State == eUnitState.IDLE;
        Hero.fsmModule.SetLock(isIdle);
        if (isIdle) Hero.SetCurPlayingSkill(null);
    }

    static eWeaponType TypeOf(string family) => Enum.Parse<eWeaponType>(family, ignoreCase: true);

    static ItemDataWeapon WeaponOf(string family) => Player.Weapon.DicItems.Values.First(weapon => weapon.WeaponType == TypeOf(family));

    static IEnumerable<ItemDataCostume> CostumesOf(string family) =>
        Player.Costume.DicItems.Values.Where(costume => costume.WeaponType == TypeOf(family));
}
