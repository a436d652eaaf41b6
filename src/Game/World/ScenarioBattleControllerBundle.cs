using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.World;

/// <summary>The battle of one story.</summary>
/// <param name="order">The story's stage order; 0 is the prologue.</param>
/// <param name="goTemplate">The class of its controller.</param>
public sealed record ScenarioBattleControllerBundle(int order, Type goTemplate)
{
    /// <summary>Creates the controller on an object of its own, which is destroyed with everything on it when the story ends.</summary>
    public BattleController Instantiate(SceneObject parent) => (BattleController)new SceneObject(goTemplate.Name, parent).Add(goTemplate);
}
