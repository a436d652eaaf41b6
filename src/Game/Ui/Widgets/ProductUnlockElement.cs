using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows each shop offer only once its product key is unlocked.</summary>
public sealed class ProductUnlockElement : Component
{
    public sealed class Unit
    {
        public eProductUnlockKey key;
        public SceneObject goRoot = null!;
    }

    List<Unit> listElement = null!;

    /// <summary>Raised after each update, so that the shop view can check whether it is empty.</summary>
    public Callbacks Updated { get; set; } = new();

    protected override void Created() => ProductUnlockSystem.OnKeyPropertyChanged.Add(UpdateElement);

    protected override void Enabled() => UpdateAll();

    protected override void Destroyed() => ProductUnlockSystem.OnKeyPropertyChanged.Remove(UpdateElement);

    public void UpdateAll() => Show(listElement);

    public void UpdateElement(eProductUnlockKey key) => Show(listElement.FindAll(unit => unit.key == key));

    void Show(List<Unit> units)
    {
        foreach (var unit in units) unit.goRoot.SetActive(PDManager.Data.ProductUnlock.HasKey(unit.key));
        Updated.Raise();
    }
}
