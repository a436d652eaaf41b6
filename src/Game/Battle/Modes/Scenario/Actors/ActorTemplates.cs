/*
 * Builds an actor's object in a fixed order: the inactive object, the actor component, the figure,
 * the speech anchor and then the role. The caller places it and activates it, which starts its
 * motion and registers its role.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Assembles actors. They are returned inactive.</summary>
static class ActorTemplates
{
    const float ExtraSize = .86f, BubbleHeight = 1.02f;

    public static ActorBase Make(eScenarioActor role, string name, SceneObject parent)
    {
        var template = ResourceManager.GetActorTemplate(role) ?? throw new ArgumentOutOfRangeException(nameof(role), role, "No actor plays this role.");
        return Make(role, template.Figure, template.Size, name, parent);
    }

    /// <summary>Any figure, without a role.</summary>
    public static ActorBase MakeExtra(string figure, string name, SceneObject parent) => Make(eScenarioActor.NONE, figure, ExtraSize, name, parent);

    static ActorBase Make(eScenarioActor role, string figure, float size, string name, SceneObject parent)
    {
        var made = new SceneObject(name, parent);
        // Inactive before any component is added, because the actor's Enabled plays through Anim,
        // which is set only further down.
        made.SetActive(false);
        var actor = role == eScenarioActor.KEN ? made.Add<ActorKen>() : made.Add<ActorBase>();
        actor.Anim = UnitTemplates.AddFigure<UnitAnim>(made, figure, size, out _);
        // The anchor sits slightly above the figure: a height of 2 puts it at 2.04.
        float height = UnitTemplates.SizeOf(actor.Anim.Get<Figure>()!).Y * BubbleHeight;
        actor.TrDialogueAnchor = new SceneObject("Mouth", made) { Position = new Vector3(0, height, 0) };
        made.Add<ActorReference>().actorType = role;
        return actor;
    }
}
