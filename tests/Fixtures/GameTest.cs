using Thornvale.Engine.Tests;
using Thornvale.Game.App;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Tests.Net;

namespace Thornvale.Game.Tests;

/// <summary>A fresh loop with the game's services and reset static state for each test. Every effect is an empty object.</summary>
public abstract class GameTest : LoopTest
{
    protected GameTest()
    {
        StaticState.Reset();
        ProductUnlockSystem.PRODUCT_LOCK = true; // the small tables have no shop
        Services = ServiceRoot.Create();
        Servers = new TestServer();
        FXManager.GetPool().AddTemplates(static name => new SceneObject(name));
        Pools.Of("UI").AddTemplates(static name => Templates.Has(name) ? Templates.Build(name) : new SceneObject(name));
    }

    protected SceneObject Services { get; }

    /// <summary>Answers every call with an empty success unless configured otherwise.</summary>
    protected TestServer Servers { get; }
}
