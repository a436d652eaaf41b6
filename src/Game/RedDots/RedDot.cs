namespace Thornvale.Game.RedDots;

/// <summary>One badge of the tree. It is on while anything below it is.</summary>
public sealed class RedDot(string key)
{
    public readonly string key = key;
    public readonly List<RedDot> children = [];

    /// <summary>Null for the root.</summary>
    public RedDot? Parent { get; internal set; }

    public string Path => Parent is null ? "" : $"{Parent.Path}/{key}";
    public bool value { get; private set; }

    /// <summary>The value was set, perhaps to what it was.</summary>
    public Callbacks OnUpdateValue { get; } = new();

    public void SetValue(bool val)
    {
        value = val;
        if (val) Parent?.SetValue(true);
        else Parent?.Update();
        OnUpdateValue.Raise();
    }

    /// <summary>Goes off unless a child is still on.</summary>
    public void Update()
    {
        if (!children.Exists(static child => child.value)) SetValue(false);
    }

    public override string ToString() => $"Badge {Path}";
}
