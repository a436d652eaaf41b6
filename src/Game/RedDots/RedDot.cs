namespace Thornvale.Game.RedDots;

/// <summary>One node of the badge tree. It is on while any of its children is.</summary>
public sealed class RedDot(string key)
{
    public readonly string key = key;
    public readonly List<RedDot> children = [];

    /// <summary>Null for the root.</summary>
    public RedDot? Parent { get; internal set; }

    public string Path => Parent is null ? "" : $"{Parent.Path}/{key}";
    public bool value { get; private set; }

    /// <summary>Raised whenever the value is set, even if it is unchanged.</summary>
    public Callbacks OnUpdateValue { get; } = new();

    public void SetValue(bool val)
    {
        value = val;
        if (val) Parent?.SetValue(true);
        else Parent?.Update();
        OnUpdateValue.Raise();
    }

    /// <summary>Turns the node off unless a child is still on.</summary>
    public void Update()
    {
        if (children.Exists(static child => child.value)) value = true;
        else SetValue(false);
    }

    public override string ToString() => $"Badge {Path}";
}
