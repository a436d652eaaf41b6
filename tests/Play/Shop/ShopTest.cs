using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Attendance;

namespace Thornvale.Play.Tests.Shop;

/// <summary>A player with the shop and the passes unlocked. The battle is paused, so that it drops nothing.</summary>
public abstract class ShopTest : PlayTest
{
    protected const int Gem = (int)eCurrencyType.GEM, Ticket = (int)eCurrencyType.COSTUME_SUMMON_TICKET;

    protected static PlayerData Player => PDManager.Data;

    /// <summary>Null for the one that the settings name.</summary>
    protected QuillfenIap.EnumStoreType? StoreClient { get; set; }

    protected void Play(Action<GameRun, Shopper> play) => Play(Machine.Address, play);

    protected void Play(Uri server, Action<GameRun, Shopper> play) => Run(server, game =>
    {
        StorePlatform.ClientOverride = StoreClient;
        game.Enter();
        PopupAttendance.dailyShow = true;
        if (Player.Stage.BestStage == 1)
        {
            FastForward.GoToMission(61);
            FastForward.GoToStage(75);
        }
        game.Play(2);
        TimeManager.SetBaseTimeScale(0);
        var shopper = new Shopper(game);
        shopper.CloseAll();
        play(game, shopper);
    });

    /// <summary>The amounts of all items but gold, which a restart pays for the time away.</summary>
    protected static Dictionary<int, long> Bags() =>
        SpecCall.GetAllItem().Where(static item => item.id != (int)eCurrencyType.GOLD).ToDictionary(static item => item.id, ItemSystem.GetAmount);

    protected static Dictionary<int, long> GainsSince(Dictionary<int, long> before) =>
        Bags().Where(item => item.Value != before[item.Key]).ToDictionary(static item => item.Key, item => item.Value - before[item.Key]);

    protected static Dictionary<int, long> GainsOf(Action action)
    {
        var before = Bags();
        action();
        return GainsSince(before);
    }

    protected static Dictionary<int, long> Only(int item, long amount) => new() { [item] = amount };

    protected static Dictionary<int, long> ContentsOf(eProductID product) =>
        SpecCall.GetPackage(product.ShopRow().item_id).ToDictionary(static line => line.item_id, static line => (long)line.item_count);

    /// <summary>The texts of the visible labels of a name.</summary>
    protected static List<string> Texts(string name, SceneObject? within = null) =>
        [.. (within ?? Loop.Current.Scene.Root).GetAllBelow<Label>().Where(label => label.Object.Name == name).Select(static label => label.Text)];

    protected static void Save(GameRun game)
    {
        var saving = PDManager.TrySaveImmediatelyAll();
        game.Until(() => saving.IsDone, "the save");
    }

    /// <summary>Lets the clock jump while the game runs, and closes what the new day opens.</summary>
    protected void Pass(GameRun game, TimeSpan time)
    {
        Machine.Clock.Pass(time);
        game.Play(3);
        PopupAttendance.dailyShow = true;
        new Shopper(game).ClosePopups();
    }

    protected void SendPost(params (int Item, long Count)[] items) => Machine.SendPost(GrpcManager.GetUserUid(), "Post_Coupon", items);
}
