using System.Runtime.CompilerServices;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests;

/// <summary>A game scene with neither hero nor enemies, for rules that ask which battle is running.</summary>
static class EmptyScene
{
    /// <param name="mode">Null if the game is only to have been entered.</param>
    public static void Enter(eBattleMode? mode = null)
    {
        var scene = new SceneObject("Scene").Add<InGameManager>();
        scene.IsEnabled = false; // it would enter the first battle
        if (mode is not { } wanted) return;
        ModeOf(scene) = wanted;
        BattleOf(scene) = (BattleController)scene.Object.Add(BattleModeAttribute.ControllerOf(wanted)!);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_battleMode")]
    static extern ref eBattleMode ModeOf(InGameManager scene);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_battleController")]
    static extern ref BattleController? BattleOf(InGameManager scene);
}
