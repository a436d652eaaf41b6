using Thornvale.Game.App;
using Thornvale.Game.Battle.Modes;
using Thornvale.GameData.Enums;

namespace Thornvale.Gallery;

/// <summary>
/// The main stage as it is played: the item is the hero's weapon (rapier, hammer, gatling, spear, crossbow, shan), further words are
/// "stage:12", "boss" to begin with its last wave, "strong" for a hero who doesn't fall.
/// </summary>
public sealed class FightExhibit : Exhibit
{
    static readonly string[] Weapons = ["rapier", "hammer", "gatling", "spear", "crossbow", "shan"];

    public override IReadOnlyList<float> Moments => [1, 3, 4, 5];

    public override IEnumerable<string> Items(ContentFolder content) => Weapons;

    public override void Show(Loop loop, Wish wish)
    {
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        var player = Practice.Start();
        var family = (eWeaponType)Math.Max(0, Array.IndexOf(Weapons, wish.Item));
        if (player.Weapon.DicItems.Values.FirstOrDefault(weapon => weapon.WeaponType == family) is { } weapon)
        {
            player.Weapon.AddItem(weapon.Id, 1);
            int slot = (int)family / 2;
            player.Weapon.EquipItem(weapon.Id, slot);
            player.Weapon.SetSelectedIdx(slot);
        }
        foreach (string word in wish.Rest)
            if (word.StartsWith("stage:", StringComparison.Ordinal)) player.Stage.CurStage = player.Stage.BestStage = player.Stage.HighestClearStage = int.Parse(word[6..], System.Globalization.CultureInfo.InvariantCulture);
        if (wish.Rest.Contains("auto"))
        {
            player.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.SKILL_AUTO));
            Preferences.Set("AutoBattle", 1);
        }
        BattleScene.Create();
        if (!wish.Rest.Contains("boss")) return;
        loop.Step();
        Tweens.Call(2.2f, static () => (InGameManager.Battle as StageBattleController)?.ForceGoBossWave());
    }
}
