/*
 * Keeps a static list that lets scene code find or hide actors by role without holding them.
 * Enabling a component adds it and disabling removes it, so the list follows what is on the stage.
 * The queries return new lists, which a caller may walk while actors come and go, and the Disable
 * methods deactivate whole objects, which removes their entries through Disabled.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Registers its object under a role while it is enabled.</summary>
public sealed class ActorReference : Component
{
    static ActorReference() => StaticState.ResetBy(static () => ListReference.Clear());

    /// <summary>In the order in which they were enabled.</summary>
    public static List<ActorReference> ListReference { get; } = [];

    public eScenarioActor actorType { get; set; }

    public static List<ActorReference> GetReference(eScenarioActor type) => ListReference.FindAll(reference => reference.actorType == type);

    public static List<ActorReference> GetActiveReference(eScenarioActor type) =>
        ListReference.FindAll(reference => reference.actorType == type && reference.Object.IsActive);

    public static void DisableReferencesAll() => Disable(static _ => true);

    public static void DisableReferencesExcept(eScenarioActor type) => Disable(reference => reference.actorType != type);

    [PublicAPI] public static void DisableReferences(eScenarioActor type) => Disable(reference => reference.actorType == type);

    public static void AddToList(ActorReference reference)
    {
        // An entry is added once, since Remove takes out only the first match and a second would
        // outlive the disabling.
        if (!ListReference.Contains(reference)) ListReference.Add(reference);
    }

    public static void RemoveFromList(ActorReference reference) => ListReference.Remove(reference);

    protected override void Enabled() => AddToList(this);

    protected override void Disabled() => RemoveFromList(this);

    static void Disable(Predicate<ActorReference> matches)
    {
        // Over a copy: a deactivated reference leaves the list.
        foreach (var reference in ListReference.FindAll(matches)) reference.Object.SetActive(false);
    }
}
