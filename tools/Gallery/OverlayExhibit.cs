/*
 * Starts a practice battle with auto battle on and brings its overlay into the state named by the
 * item. Show only prepares the player and the scene and sets timers, so the state's action runs
 * later, while the caller steps the loop. The actions in States work on the static battle and UI
 * objects, which have to exist by then. Both random sources get fixed seeds before anything else,
 * so that runs are alike.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Services;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;
using Thornvale.GameData.Enums;
using Thornvale.Practice;

namespace Thornvale.Gallery;

/// <summary>
/// States of the battle's overlay that take long to come by in play, for a hero with three weapons and everything unlocked. The
/// item is the state; further words are "stage:20", and "page" for an open tab.
/// </summary>
public sealed class OverlayExhibit : Exhibit
{
    /// <summary>Seconds after which the hero has walked in.</summary>
    const float Arrival = 3;

    static readonly Dictionary<string, Action> States = new()
    {
        ["plain"] = static () => { },
        ["boss"] = static () => ((StageBattleController)InGameManager.Battle!).ForceGoBossWave(),
        ["loop"] = static () => StageBattleController.StageClimbType = eStageClimbType.LOOP,
        ["guardian"] = static () => InGameUI.CutScene!.PlayGuardian(),
        ["clear"] = static () => InGameUI.CutScene!.PlayerStageClear(),
        ["title"] = static () => InGameUI.ScenarioTitle!.Show("MapName_BG_1".Localize(), ScenarioTitleUI.ePositionType.CENTER, 2),
        ["dialogue"] = Talk,
        ["minimap"] = ShowMap,
    };

    /// <summary>
    /// This gives 3 + 1 = 4 seconds, a second after the state's action. Talk's second line, due at
    /// 3.3 seconds, has been called by then.
    /// </summary>
    public override IReadOnlyList<float> Moments => [Arrival + 1];

    public override IEnumerable<string> Items(ContentFolder content) => States.Keys;

    public override void Show(Loop loop, ExhibitRequest request)
    {
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        PlayerSettings.Language.Value = request.Language;
        var player = Sandbox.Start();
        LanguageManager.InitLanguage();
        // The daily gift would open by itself and cover it all.
        foreach (var key in Enum.GetValues<eContentUnlockKey>().Except([eContentUnlockKey.ATTENDANCE]))
            player.ContentUnlock.AddUnlocked(key.ToString());
        Arm(player);
        // The first such word counts, and [6..] cuts off its prefix: "stage:20" gives 20. Without
        // one the player keeps the stage from Sandbox.Start.
        if (request.Rest.FirstOrDefault(static word => word.StartsWith("stage:", StringComparison.Ordinal)) is { } stage)
            player.Stage.CurStage = player.Stage.BestStage = int.Parse(stage[6..], System.Globalization.CultureInfo.InvariantCulture);
        PlayerSettings.AutoBattle.Value = true;
        BattleScene.Create();
        // The action is looked up now and not when the timer ends, so an unknown item throws
        // before any frame is stepped.
        Tweens.Call(Arrival, States[request.Item]);
        // One second is earlier than Arrival, so the tab is selected before the state's action
        // runs.
        if (request.Rest.Contains("page")) Tweens.Call(1, static () => LobbyUI.SelectTab(eTabMenuType.DUNGEON));
    }

    static void Arm(PlayerData player)
    {
        foreach (var family in (eWeaponType[])[eWeaponType.RAPIER, eWeaponType.SPEAR, eWeaponType.CROSSBOW])
        {
            // First throws if the player's items hold no weapon of this family.
            int id = player.Weapon.DicItems.Values.First(weapon => weapon.WeaponType == family).Id;
            player.Weapon.AddItem(id, 1);
            // The integer division gives neighbouring enum numbers the same index: 1 and 2 give 0,
            // 3 and 4 give 1.
            player.Weapon.EquipItem(id, ((int)family - 1) / 2);
        }
    }

    static void Talk()
    {
        LobbyUI.BottomTab!.Object.SetActive(false);
        InGameUI.SetControlPadActive(false);
        Say(eScenarioActor.INITIUM, DialogueUI.eFlowType.START, DialogueUI.eDir.RIGHT);
        Tweens.Call(.3f, static () => Say(eScenarioActor.KEN, DialogueUI.eFlowType.ING, DialogueUI.eDir.LEFT));

        static void Say(eScenarioActor actor, DialogueUI.eFlowType flow, DialogueUI.eDir side) =>
            InGameUI.Dialogue!.Show(actor, $"ActorName_{actor}".Localize(), "Input_Escape_ExitPopup_Desc".Localize(), flow, side, "Idle");
    }

    static void ShowMap()
    {
        // Units that appear after this moment get no tracker. Append leaves the spawner's own list
        // as it is.
        foreach (var unit in UnitSpawner.ListAlivedEnemy.Append(InGameManager.Hero!)) PopupMiniMap.AddTracker(unit.Object.Add<MiniMapTracker>());
        Templates.Build<PopupMiniMap>(LobbyUI.Instance!.Object, isActive: false).Show();
    }
}
