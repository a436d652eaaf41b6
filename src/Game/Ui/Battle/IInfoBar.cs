namespace Thornvale.Game.Ui.Battle;

/// <summary>Tells at the top of the screen how the battle of one mode stands. It is made anew for each attempt.</summary>
public interface IInfoBar
{
    /// <summary>The battle's controller and data are there by then.</summary>
    void Init();
}
