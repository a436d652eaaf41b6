using System.Xml;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>An element as it is written in a template file.</summary>
/// <param name="Line">Counted from 1.</param>
sealed record Element(string Tag, int Line, (string Name, string Value)[] Attributes, Element[] Children)
{
    public string? this[string attribute]
    {
        get
        {
            foreach (var (name, value) in Attributes)
                if (name == attribute) return value;
            return null;
        }
    }

    /// <param name="names">Shared by all files, which repeat the same few hundred names.</param>
    /// <exception cref="XmlException">The text is malformed.</exception>
    public static Element Parse(string text, NameTable names)
    {
        using var reader = XmlReader.Create(new StringReader(text), new XmlReaderSettings { NameTable = names, IgnoreComments = true, IgnoreWhitespace = true });
        reader.MoveToContent();
        var root = Read(reader);
        while (reader.Read()) { } // reports errors behind the root
        return root;
    }

    static Element Read(XmlReader reader)
    {
        string tag = reader.LocalName;
        int line = ((IXmlLineInfo)reader).LineNumber;
        var attributes = new (string, string)[reader.AttributeCount];
        for (int i = 0; i < attributes.Length; i++)
        {
            reader.MoveToAttribute(i);
            attributes[i] = (reader.LocalName, reader.Value);
        }
        reader.MoveToElement();
        var children = new List<Element>();
        if (!reader.IsEmptyElement)
            while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
                if (reader.NodeType == XmlNodeType.Element) children.Add(Read(reader));
        return new Element(tag, line, attributes, [.. children]);
    }
}
