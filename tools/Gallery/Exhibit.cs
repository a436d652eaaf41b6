using System.Xml.Linq;

namespace Thornvale.Gallery;

/// <param name="Item">Which one: a figure, a screen, a folder of art, ...</param>
/// <param name="Language">As in the text lists: en, kr, jp, ...</param>
/// <param name="Rest">Further words of the command line, for what only this exhibit understands.</param>
/// <param name="TakePicture">Keeps what the last frame showed, for exhibits that choose their own moments.</param>
public sealed record ExhibitRequest(string Item, string Language, IReadOnlyList<string> Rest, Action TakePicture);

/// <summary>
/// One kind of thing that can be pictured. Subclasses are found by reflection; the class name without "Exhibit" is the command-line word.
/// </summary>
public abstract class Exhibit
{
    public string Name => GetType().Name.Replace(nameof(Exhibit), "", StringComparison.Ordinal).ToLowerInvariant();

    /// <summary>The comment on the class.</summary>
    public string Help => string.Join('\n', XDocument.Load(Path.Combine(AppContext.BaseDirectory, $"{GetType().Assembly.GetName().Name}.xml"))
        .Descendants("member").Single(member => (string?)member.Attribute("name") == $"T:{GetType()}").Value.Trim().Split('\n').Select(static line => line.Trim()));

    /// <summary>Shown when nothing or something unknown was asked for.</summary>
    public abstract IEnumerable<string> Items(ContentFolder content);

    /// <summary>Seconds after which a picture is taken; several are laid side by side.</summary>
    public virtual IReadOnlyList<float> Moments => [0];

    public virtual Loop MakeLoop() => new();

    /// <summary>Puts the thing in front of a camera.</summary>
    public abstract void Show(Loop loop, ExhibitRequest request);
}
