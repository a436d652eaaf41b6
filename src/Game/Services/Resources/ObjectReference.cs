namespace Thornvale.Game.Services;

/// <summary>Tags an object that others look up, such as the icon to which dropped gold flies.</summary>
public sealed class ObjectReference : Component
{
    static readonly List<ObjectReference> ListReference = [];

    public eObjectRefType Type { get; set; }

    /// <summary>Finds the first enabled object with this tag.</summary>
    public static bool GetReference(eObjectRefType type, out ObjectReference? result)
    {
        result = null;
        foreach (var reference in ListReference)
        {
            if (reference.Type != type) continue;
            result = reference;
            return true;
        }
        return false;
    }

    protected override void Enabled() => ListReference.Add(this);
    protected override void Disabled() => ListReference.Remove(this);
}
