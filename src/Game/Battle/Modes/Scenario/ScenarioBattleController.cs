namespace Thornvale.Game.Battle.Modes;

/// <summary>Plays the scripted battles. There are none yet.</summary>
public sealed partial class ScenarioBattleController
{
    static ScenarioBattleController() => StaticState.ResetBy(static () => IsPrologueSetting = IsPrologueArgerScene = false);

    /// <summary>The prologue is set up or played: the hero then wears its costumes and weapons, whatever the player has.</summary>
    public static bool IsPrologueSetting { get; set; }

    /// <summary>The prologue's fight against the gator, where the hero has all his skills.</summary>
    public static bool IsPrologueArgerScene { get; set; }
}
