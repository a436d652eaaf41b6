/*
 * Shared ground for tests that draw from the summons: it opens the page, presses the draw buttons,
 * and reads back what the reward popup shows and what the player holds. OpenPage has to come
 * before Draw, which returns only when the rewards are up and have had time to arrive, so Drawn
 * and Texts can be read after it. Hold sets a balance on the server and then has the client fetch
 * it.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Play.Tests.Growth;

namespace Thornvale.Play.Tests.Summons;

/// <summary>A new player to whom the page of the summons is open.</summary>
public abstract class SummonTest : GrowthTest
{
    protected const string Ten = "Summon x10", Thirty = "Summon x30", Free = "Free x15";

    protected static PopupReward Rewards => PopupManager.GetPopup<PopupReward>()!;
    protected static List<CellItemView> Drawn => Rewards.Object.GetAllBelow<CellItemView>();

    protected static SummonData Record(eSummonType type = eSummonType.EQUIPMENT) => Player.Summon.Find(type)!;

    protected static long Held(eCurrencyType type) => ItemSystem.GetAmount((int)type);

    protected static long Copies(eItemMainType type) => SpecCall.GetAllItemByType(type).Sum(ItemSystem.GetAmount);

    /// <summary>The texts of all labels of a name that are seen.</summary>
    protected static List<string> Texts(string name, SceneObject? within = null) =>
        [.. (within ?? Loop.Current.Scene.Root).GetAllBelow<Label>()
            .Where(label => label.Object.Name == name).Select(static label => label.Text)];

    protected static void OpenPage(GameRun game, params eContentUnlockKey[] more)
    {
        foreach (var key in more.Append(eContentUnlockKey.SUMMON)) Player.ContentUnlock.AddUnlocked(key.ToString());
        ContentUnlockSystem.CheckCondition(false);
        game.Mouse.Tap("Summon");
        game.Play(.6);
    }

    /// <summary>Presses, and waits until all that was drawn has arrived.</summary>
    protected static void Draw(GameRun game, string button)
    {
        game.Mouse.Tap(button);
        game.Until(static () => PopupManager.IsOpened(ePopupType.REWARD), "the rewards");
        game.Play(5);
    }

    /// <summary>Sets what the server keeps of a currency.</summary>
    protected void Hold(GameRun game, eCurrencyType type, long amount)
    {
        // Sends the difference and not the amount: with 30 held and 100 wanted it gives 70, with
        // 100 held and 30 wanted it gives -70. This comes out right only if the client's balance
        // equals the server's beforehand.
        Machine.Give(GrpcManager.GetUserUid(), (int)type, amount - Held(type));
        var asked = NetworkManager.RequestGetHardCurrency();
        game.Until(() => asked.IsDone, "the balances");
    }
}
