namespace Thornvale.Game.RedDots;

/// <summary>One badge of the tree. It is on while anything below it is.</summary>
public sealed class RedDot
{
    public readonly string key;
    public readonly List<RedDot> children = [];

    /// <summary>Becomes the last child of its parent; the root has none.</summary>
    public RedDot(string key, RedDot? parent)
    {
        this.key = key;
        Parent = parent;
        Path = parent is null ? "" : $"{parent.Path}/{key}";
        parent?.children.Add(this);
    }

    public RedDot? Parent { get; }
    public string Path { get; }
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
