using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Thornvale.Engine.Raylib.Letters;

/// <summary>The game's typeface, extracted from the package that ships it.</summary>
static class InterFont
{
    static readonly Lazy<Dictionary<string, SKTypeface>> Faces = new(Read);

    public static SKTypeface Get(FontWeight weight) => Faces.Value[FileOf(weight)];

    static string FileOf(FontWeight weight) => weight switch
    {
        FontWeight.Regular => "Inter-Regular.ttf",
        FontWeight.Medium => "Inter-Medium.ttf",
        FontWeight.SemiBold => "Inter-SemiBold.ttf",
        _ => "Inter-Bold.ttf",
    };

    /// <summary>The package keeps its files in one resource: the length of an index, the index, then the files.</summary>
    /// <remarks>PERF: nothing is copied. The resource lies in the program's own file, which stays in memory.</remarks>
    static unsafe Dictionary<string, SKTypeface> Read()
    {
        var file = (UnmanagedMemoryStream)typeof(InterFont).Assembly.GetManifestResourceStream("Inter")!;
        using var package = new PEReader(file.PositionPointer, (int)file.Length);
        var names = package.GetMetadataReader();
        var resource = names.ManifestResources.Select(names.GetManifestResource).First(one => names.GetString(one.Name) == "!AvaloniaResources");
        var section = package.GetSectionData(package.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
        var reader = section.GetReader((int)resource.Offset, section.Length - (int)resource.Offset);
        int length = reader.ReadInt32();
        byte* content = reader.CurrentPointer;

        using var index = new BinaryReader(new UnmanagedMemoryStream(content, length));
        int files = 4 + index.ReadInt32();
        index.ReadInt32(); // version
        string[] needed = [.. Enum.GetValues<FontWeight>().Select(FileOf)];
        var faces = new Dictionary<string, SKTypeface>();
        for (int left = index.ReadInt32(); left > 0; left--)
        {
            string name = Path.GetFileName(index.ReadString());
            int start = index.ReadInt32(), size = index.ReadInt32();
            if (!needed.Contains(name)) continue;
            using var data = SKData.Create((nint)(content + files + start), size);
            faces[name] = SKTypeface.FromData(data);
        }
        return faces;
    }
}
