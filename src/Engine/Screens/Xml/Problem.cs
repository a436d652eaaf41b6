namespace Thornvale.Engine.Screens.Xml;

/// <summary>What is wrong in a template and where.</summary>
public readonly record struct Problem(string File, int Line, string Text)
{
    public override string ToString() => $"content/{File}:{Line}: {Text}";
}
