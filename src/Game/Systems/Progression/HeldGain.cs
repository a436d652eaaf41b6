using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Systems.Progression;

/// <summary>
/// Adds up what a held button buys for the hero's power. Each purchase is measured by itself, because he changes weapons in the meantime.
/// </summary>
public sealed class HeldGain
{
    double bought, shown;
    int shownIn;

    /// <returns>What the purchase returns: whether it succeeded.</returns>
    public bool Buy(Func<bool> purchase)
    {
        double before = HeroStatModule.TotalPower;
        bool isBought = purchase();
        bought += HeroStatModule.TotalPower - before;
        return isBought;
    }

    /// <summary>Shows the power popup. Call when the button is let go.</summary>
    public void Show()
    {
        // Letting go clicks once more in the same frame, which belongs to the same press.
        if (shownIn != Time.Frame) shown = 0;
        (shown, bought, shownIn) = (shown + bought, 0, Time.Frame);
        PopupManager.ShowPowerGain(shown);
    }
}
