namespace Thornvale.Game.Ui.Battle;

/// <summary>The bar over the gold dungeon. It isn't on the screen yet.</summary>
public sealed partial class GoldDungeonInfoBar : Component
{
    /// <summary>Some gold has landed.</summary>
    public void PlayGoldFx() { }
}
