using System.Globalization;
using System.Xml;

namespace Thornvale.Engine.Drawing;

/// <summary>
/// The metadata of an SVG: its size and the top-level groups that can be drawn separately. Coordinates are the file's, y down.
/// </summary>
public sealed class DrawingFile
{
    const string DataPrefix = "data-";

    /// <summary>The upper left corner of the view box.</summary>
    public Vector2 Origin { get; private init; }

    /// <summary>In the file's own coordinates.</summary>
    public Vector2 Extent { get; private init; }

    /// <summary>In game units. Differs from <see cref="Extent"/> if the file declares a scale.</summary>
    public Vector2 Size { get; private init; }

    /// <summary>The values of "data-..." without that prefix.</summary>
    public IReadOnlyDictionary<string, string> Data { get; private init; } = null!;

    /// <summary>From back to front.</summary>
    public IReadOnlyList<DrawingGroup> Groups { get; private set; } = [];

    public Borders Slice { get; private init; }

    /// <summary>
    /// As a share of the size from the lower left: "data-pivot" if present, else the foot of the shadow caster, else the centre.
    /// </summary>
    public Vector2 Pivot { get; private init; }

    /// <summary>The pivot of one group, or the file's own where it has none.</summary>
    public Vector2 PivotOf(DrawingGroup group) => group.Pivot is { } point ? ShareOf(point, Origin, Extent) : Pivot;

    /// <summary>Parses the metadata. Throws a <see cref="FormatException"/> that names the line and the problem.</summary>
    /// <param name="withGroups">Groups need the whole file; everything else is in its first tag.</param>
    public static DrawingFile Read(Stream stream, bool withGroups = true)
    {
        using var reader = XmlReader.Create(stream, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, IgnoreComments = true, IgnoreWhitespace = true });
        try
        {
            reader.MoveToContent();
            if (reader.LocalName != "svg") throw new FormatException($"it begins with <{reader.LocalName}> instead of <svg>");
            var file = ReadHeader(reader);
            if (withGroups) file.Groups = ReadGroups(reader);
            return file;
        }
        catch (XmlException error)
        {
            throw new FormatException(error.Message, error);
        }
    }

    static DrawingFile ReadHeader(XmlReader reader)
    {
        var data = ReadData(reader);
        float width = Number(reader.GetAttribute("width")), height = Number(reader.GetAttribute("height"));
        if (Numbers(reader.GetAttribute("viewBox")) is not [var left, var top, var wide, var tall])
        {
            if (width <= 0 || height <= 0) throw new FormatException("<svg> needs a viewBox of four numbers");
            (left, top, wide, tall) = (0, 0, width, height);
        }

        Vector2 origin = new(left, top), extent = new(wide, tall);
        return new DrawingFile
        {
            Origin = origin,
            Extent = extent,
            Size = new Vector2(width > 0 ? width : wide, height > 0 ? height : tall),
            Data = data,
            Slice = Numbers(data.GetValueOrDefault("slice")) is [var l, var t, var r, var b] ? new Borders(l, t, r, b) : default,
            Pivot = Numbers(data.GetValueOrDefault("pivot")) is [var x, var y] ? ShareOf(new Vector2(x, y), origin, extent)
                : data.ContainsKey("shadow") ? new Vector2(.5f, 0)
                : new Vector2(.5f),
        };
    }

    static List<DrawingGroup> ReadGroups(XmlReader reader)
    {
        var groups = new List<DrawingGroup>();
        if (reader.IsEmptyElement) return groups;
        reader.Read();
        while (reader.Depth > 0)
        {
            if (reader.NodeType != XmlNodeType.Element)
            {
                reader.Read();
                continue;
            }
            if (reader.LocalName == "g" && reader.GetAttribute("id") is { } id)
            {
                var data = ReadData(reader);
                Vector2? pivot = Numbers(data.GetValueOrDefault("pivot")) is [var x, var y] ? new Vector2(x, y) : null;
                groups.Add(new DrawingGroup(id, pivot, reader.GetAttribute("display") == "none", data));
            }
            reader.Skip();
        }
        return groups;
    }

    static Dictionary<string, string> ReadData(XmlReader reader)
    {
        var data = new Dictionary<string, string>();
        while (reader.MoveToNextAttribute())
            if (reader.Name.StartsWith(DataPrefix, StringComparison.Ordinal)) data[reader.Name[DataPrefix.Length..]] = reader.Value;
        reader.MoveToElement();
        return data;
    }

    static Vector2 ShareOf(Vector2 point, Vector2 origin, Vector2 extent)
    {
        var share = (point - origin) / extent;
        return share with { Y = 1 - share.Y };
    }

    static float Number(string? text) => Numbers(text?.Replace("px", "", StringComparison.Ordinal)) is [var number] ? number : 0;

    static float[] Numbers(string? text)
    {
        if (text is null) return [];
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i])) return [];
        return numbers;
    }
}

/// <param name="Pivot">In the file's coordinates, y down.</param>
/// <param name="IsHidden">Drawn only on request, such as alternative eyes and mouths.</param>
/// <param name="Data">The "data-..." attributes without that prefix: "parent", "fixed", ...</param>
public sealed record DrawingGroup(string Id, Vector2? Pivot, bool IsHidden, IReadOnlyDictionary<string, string> Data);
