using System.Diagnostics.CodeAnalysis;
using JetBrains.Annotations;

namespace Thornvale.Game.Common;

public static class TransformExtension
{
    /// <summary>Missing or destroyed.</summary>
    public static bool IsNull([NotNullWhen(false)] this SceneObject? node) => node is null || node.IsGone;

    /// <summary>Moves the node under the parent, if there is one, keeping its world position. False for a missing node.</summary>
    [PublicAPI]
    public static bool InitTransform(this SceneObject? node, SceneObject? parent)
    {
        if (node.IsNull()) return false;
        if (!parent.IsNull()) node.SetParent(parent);
        return true;
    }

    [PublicAPI]
    public static SceneObject? FindTransform(this SceneObject? node, string path) => node.IsNull() ? null : node.Find(path);
}
