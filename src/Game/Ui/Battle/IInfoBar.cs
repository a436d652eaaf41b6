namespace Thornvale.Game.Ui.Battle;

/// <summary>The information bar of a battle mode, at the top of the screen. Rebuilt for each attempt.</summary>
public interface IInfoBar
{
    /// <summary>Called once, when the battle's controller and data exist.</summary>
    void Init();
}
