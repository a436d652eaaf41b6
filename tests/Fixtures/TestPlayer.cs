using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>Players for a <see cref="GameTest"/>, on a small set of game data that holds something of every kind.</summary>
public static class TestPlayer
{
    /// <summary>The fake server of the most recently created player.</summary>
    public static TestSaveServer Server => (TestSaveServer)PDManager.Instance!.Server!;

    /// <summary>A new player, ready to play.</summary>
    /// <param name="fill">Adds to the game data or changes them.</param>
    public static PlayerData New(Action<InnerDatas>? fill = null)
    {
        LoadGameData(fill);
        return Start(new TestSaveServer());
    }

    /// <summary>A new player with the real game data.</summary>
    /// <param name="change">Modifies the data first.</param>
    public static PlayerData NewOnRealData(Action<InnerDatas>? change = null)
    {
        var manager = SpecDataManager.Instance!;
        var document = TestData.CopyOfReal();
        change?.Invoke(document);
        manager.Load(document);
        manager.CreateAdditionalData();
        manager.Init();
        return Start(new TestSaveServer());
    }

    /// <summary>Restarts the game; unsaved changes are lost.</summary>
    /// <param name="fill">Modifies the game data, as a new version would.</param>
    public static PlayerData Load(Action<InnerDatas>? fill = null)
    {
        var server = Server;
        server.IsNew = false;
        server.Saves.Clear();
        var services = PDManager.Instance!.Object;
        services.Get<PDManager>()!.Destroy();
        services.Add<PDManager>();
        if (fill is not null) LoadGameData(fill);
        return Start(server);
    }

    /// <summary>Saves everything; the documents are then in <see cref="Server"/>.</summary>
    public static void Save() => _ = PDManager.SaveImmediatelyAll(SaveType.Normal);

    static PlayerData Start(TestSaveServer server)
    {
        PDManager.Instance!.Server = server;
        var start = PDManager.Instance.SetPlayerData();
        Assert.True(start.IsDone && PDManager.IsInitialized, "The player's data could not be prepared.");
        ForgetWishes();
        return PDManager.Data;
    }

    /// <summary>Saves requested during initialisation belong to the full save that ends a real start-up.</summary>
    static void ForgetWishes()
    {
        PDManager.SAVE_LOCK = true;
        _ = PDManager.SaveImmediately();
        PDManager.SAVE_LOCK = false;
    }

    static void LoadGameData(Action<InnerDatas>? fill) => TestData.Load(data =>
    {
        SmallGameData.Fill(data);
        fill?.Invoke(data);
    });
}
