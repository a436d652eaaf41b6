using System.Globalization;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Services;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;
using Thornvale.GameData.Enums;
using Thornvale.Practice;

namespace Thornvale.Gallery;

/// <summary>
/// The main stage without a server; the item is the hero's weapon. Further words: "stage:12", "auto" to use skills, "boss" to call the boss
/// as soon as the fight begins, and factors on the stage's requirements, "attack:2", "health:10", or on the time, "speed:1.5".
/// "guardian:kirin" calls that guardian once, and "pet:Forest_C" adds a pet.
/// </summary>
public sealed class FightExhibit : Exhibit
{
    static readonly string[] Weapons = ["rapier", "hammer", "gatling", "spear", "crossbow", "shan"];

    public override IReadOnlyList<float> Moments => [1, 3, 4, 5];

    public override IEnumerable<string> Items(ContentFolder content) => Weapons;

    public override void Show(Loop loop, ExhibitRequest request)
    {
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        PlayerSettings.Language.Value = request.Language;
        var player = Sandbox.Start();
        LanguageManager.InitLanguage();
        Arm(request.Item);
        player.Stage.CurStage = (int)Number("stage");
        // So that no first clear is paid and nothing is unlocked during the fight.
        player.Stage.BestStage = player.Stage.HighestClearStage = player.Stage.CurStage + 100;
        if (request.Rest.Contains("auto")) Sandbox.TurnAutoOn();
        foreach (string word in request.Rest) Equip(word.Split(':'));
        // Otherwise the fight begins with a toast for everything that this stage has unlocked.
        ContentUnlockSystem.CheckCondition(false);
        BattleScene.Create();
        loop.Step();
        Sandbox.MatchStage(Number("attack"), Number("health"));
        TimeManager.SetCloverTimeScale(Number("speed"));
        if (request.Rest.Contains("boss")) _ = CallBoss();

        float Number(string name) => request.Rest.FirstOrDefault(word => word.StartsWith(name + ':', StringComparison.Ordinal)) is { } found
            ? float.Parse(found[(name.Length + 1)..], CultureInfo.InvariantCulture)
            : 1;
    }

    static void Equip(string[] words)
    {
        var player = PDManager.Data;
        if (words is ["guardian", var name])
        {
            int id = player.Guardian.DicItems.Values.First(guardian => guardian.Type == Enum.Parse<eGuardianType>(name, ignoreCase: true)).Id;
            player.Guardian.UnlockGuardian(id);
            player.Guardian.EquipGuardian(id);
            _ = CallGuardian();
        }
        if (words is not ["pet", var key]) return;

        int pet = player.Pet.DicItems.Values.First(one => one.SpecPet.prefab_id == key).Id;
        player.Pet.AddItem(pet, 1);
        player.Pet.EquipItem(pet, player.Pet.ListEquippedId.IndexOf(0));
    }

    static async GameTask CallGuardian()
    {
        await Wait.Until(static () => InGameManager.Hero?.Module<HeroGuardianModule>()?.GuardianSkill?.CanSkillUse() == true);
        await InGameManager.Hero!.UseGuardianSkill();
    }

    internal static void Arm(string name)
    {
        var (player, family) = (PDManager.Data, Enum.Parse<eWeaponType>(name, ignoreCase: true));
        var weapon = player.Weapon.DicItems.Values.First(weapon => weapon.WeaponType == family);
        player.Weapon.AddItem(weapon.Id, 1);
        int own = (family - eWeaponType.RAPIER) / 2;
        player.Weapon.EquipItem(weapon.Id, own);
        for (int slot = 0; slot < own; slot++)
            if (player.Weapon.EquippedItem(slot) is not null) player.Weapon.UnEquipItem(slot);
    }

    internal static async GameTask CallBoss()
    {
        await Wait.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE);
        ((StageLoopController)InGameManager.Battle!).ForceGoBossWave();
    }
}
