using System.Collections.Concurrent;
using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using Thornvale.Engine.Raylib.Art;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Rasterised drawings in the user's cache folder. File names derive from the drawing's content and size, so a changed drawing is
/// rasterised again and the cache never needs clearing. Thread-safe.
/// </summary>
sealed class RasterCache(ContentFolder content, string folder)
{
    /// <summary>Figures are drawn large and shown small.</summary>
    public const float FigureDetail = .5f;

    readonly ConcurrentDictionary<string, Lazy<Source>> sources = new();
    readonly ConcurrentDictionary<(string Path, float Density), Lazy<Sheet>> sheets = new();

    public bool HoldsFiles => !sheets.IsEmpty;

    /// <summary>All pieces of the picture's file are rasterised together, at their usual size.</summary>
    /// <param name="scale">Window pixels per view unit.</param>
    /// <param name="density">The wanted pixels per unit: the scale times a power of two.</param>
    /// <param name="isForeshortened">Half of the rows are enough.</param>
    /// <returns>Null for an empty picture.</returns>
    public Pixels? Get(string name, float scale, float density, bool isForeshortened = false)
    {
        string path = PictureLibrary.FileOf(name, out string? group);
        float painted = MathF.Max(density, scale * SourceOf(path).Detail);
        // The whole of a file with pieces is rarely needed, so it is rasterised on demand.
        var pixels = group is null && SourceOf(path).Pieces.Count > 0 ? Painter.Paint(ReadArt(path), null, SourceOf(path).File, painted)
            : SheetOf(path, painted).Get(group ?? "");
        if (pixels is null) return null;
        for (float size = painted; size > density * 1.01f; size /= 2) pixels = Halve(pixels, keepsWidth: false);
        return isForeshortened ? Halve(pixels, keepsWidth: true) : pixels;

        static Pixels Halve(Pixels larger, bool keepsWidth)
        {
            using (larger) return larger.Halve(keepsWidth);
        }
    }

    /// <summary>Whether the file is cached at its usual size.</summary>
    public bool Has(string path, float scale) => File.Exists(FileOf(path, SourceOf(path), scale * SourceOf(path).Detail));

    /// <summary>Whether <see cref="Get"/> would find the picture's file in the cache, without rasterising it.</summary>
    public bool Has(string name, float scale, float density)
    {
        string path = PictureLibrary.FileOf(name, out _);
        var source = SourceOf(path);
        density = MathF.Max(density, scale * source.Detail);
        return File.Exists(FileOf(path, source, density));
    }

    /// <summary>The marker file that means "everything is cached at this scale".</summary>
    /// <param name="stamp">From <see cref="StampOf"/>.</param>
    public string ReceiptFor(float scale, string stamp) => Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"all-{stamp}-{scale:0.###}"));

    /// <summary>Changes when any art file does. Listing them takes a moment.</summary>
    public static string StampOf(ContentFolder content)
    {
        var files = ((string[])["art", "figures"]).Select(name => new DirectoryInfo(content.PathOf(name))).Where(static top => top.Exists)
            .SelectMany(static top => top.EnumerateFiles("*", SearchOption.AllDirectories))
            .Select(static file => $"{file.Name} {file.Length} {file.LastWriteTimeUtc.Ticks}").Order(StringComparer.Ordinal);
        return HashOf(System.Text.Encoding.UTF8.GetBytes(string.Concat(files)));
    }

    /// <param name="isFlushed">The file survives a power cut, but takes longer to write.</param>
    public void Prepare(string path, float scale, bool isFlushed)
    {
        var source = SourceOf(path);
        float density = scale * source.Detail;
        string file = FileOf(path, source, density);
        if (!File.Exists(file)) Keep(file, Paint(path, source, density, threads: 1), isFlushed);
    }

    public void Forget(string path)
    {
        sources.TryRemove(path, out _);
        foreach (var key in sheets.Keys)
            if (key.Path == path) sheets.TryRemove(key, out _);
    }

    /// <summary>Deletes entries of drawings that were changed or removed at least a month ago.</summary>
    public void Sweep()
    {
        if (!Directory.Exists(folder)) return;
        var current = sources.Where(source => source.Value.IsValueCreated).Select(source => StemOf(source.Key, source.Value.Value)).ToHashSet();
        foreach (string file in Directory.EnumerateFiles(folder))
        {
            string name = Path.GetFileName(file);
            bool isCurrent = current.Contains(name[..Math.Max(0, name.LastIndexOf('-'))]);
            if (!isCurrent && File.GetLastWriteTimeUtc(file) < Timing.Clock.Now.AddDays(-30)) File.Delete(file);
        }
    }

    /// <summary>Drops the file contents held in memory.</summary>
    public void ForgetAll() => sheets.Clear();

    Artwork ReadArt(string path)
    {
        string text = content.ReadText(Recolouring.FileOf(path));
        return Artwork.Read(Recolouring.Of(content, path)?.Paint(text) ?? text);
    }

    Source SourceOf(string path) => sources.GetOrAdd(path, key => new Lazy<Source>(() =>
        new Source(content.ReadBytes(Recolouring.FileOf(key)), Recolouring.Of(content, key), hasPieces: key.StartsWith("figures/", StringComparison.Ordinal)))).Value;

    Sheet SheetOf(string path, float density) => sheets.GetOrAdd((path, density), key => new Lazy<Sheet>(() => Open(key.Path, key.Density))).Value;

    Sheet Open(string path, float density)
    {
        var source = SourceOf(path);
        string file = FileOf(path, source, density);
        if (File.Exists(file))
        {
            try
            {
                return new Sheet(File.ReadAllBytes(file));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                Log.Warn($"{file} can't be used ({error.Message}) and is painted again.");
            }
        }
        byte[] bytes = Paint(path, source, density, Environment.ProcessorCount);
        Keep(file, bytes, isFlushed: false); // a frame waits for the picture
        return new Sheet(bytes);
    }

    /// <param name="threads">The number of pieces painted in parallel. Each takes the memory of the whole picture.</param>
    byte[] Paint(string path, Source source, float density, int threads)
    {
        string?[] groups = source.Pieces.Count > 0 ? [.. source.Pieces] : [null];
        var art = ReadArt(path);
        var pictures = new (string Name, Pixels? Pixels)[groups.Length];
        var options = new ParallelOptions { MaxDegreeOfParallelism = threads };
        Parallel.For(0, groups.Length, options, i => pictures[i] = (groups[i] ?? "", Painter.Paint(art, groups[i], source.File, density)));
        byte[] bytes = Sheet.Write(pictures);
        foreach (var (_, pixels) in pictures) pixels?.Dispose();
        return bytes;
    }

    static void Keep(string file, byte[] bytes, bool isFlushed)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            string part = $"{file}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
            try
            {
                using (var stream = File.Create(part))
                {
                    stream.Write(bytes);
                    if (isFlushed) stream.Flush(flushToDisk: true);
                }
                File.Move(part, file, overwrite: true);
            }
            finally
            {
                File.Delete(part);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // On a full disk each start is slower, but the game still runs.
            Log.Warn($"{file} can't be kept: {error.Message}");
        }
    }

    string FileOf(string path, Source source, float density) =>
        Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{StemOf(path, source)}-{density:0.###}"));

    static string HashOf(ReadOnlySpan<byte> bytes, ReadOnlySpan<byte> more = default)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(bytes);
        hash.AppendData(more);
        hash.AppendData([Painter.Version]);
        return Convert.ToHexString(hash.GetHashAndReset())[..16];
    }

    static string StemOf(string path, Source source) => $"{Path.GetFileNameWithoutExtension(path)}-{source.Hash}";

    /// <summary>The facts about a drawing that its cache key needs.</summary>
    sealed class Source
    {
        public Source(byte[] drawing, Recolouring? mood, bool hasPieces)
        {
            using var stream = new MemoryStream(drawing);
            File = DrawingFile.Read(stream, withGroups: hasPieces);
            // Puppet pieces have a pivot; other groups only organise the file.
            Pieces = [.. File.Groups.Where(group => group.Pivot is not null || group.Data.ContainsKey("fixed")).Select(group => group.Id)];
            float size = float.TryParse(File.Data.GetValueOrDefault("scale"), CultureInfo.InvariantCulture, out float value) ? value : 1;
            Detail = Pieces.Count == 0 ? 1 : FigureDetail * MathF.Pow(2, MathF.Floor(MathF.Log2(MathF.Max(1, size))));
            Hash = HashOf(drawing, System.Text.Encoding.UTF8.GetBytes(mood?.Settings ?? ""));
        }

        public DrawingFile File { get; }
        public List<string> Pieces { get; }

        /// <summary>Pixels per unit at a scale of 1, a power of two.</summary>
        public float Detail { get; }

        public string Hash { get; }
    }

    /// <summary>The pieces of one drawing, each compressed separately, and a <see cref="Checksum"/>.</summary>
    sealed class Sheet
    {
        readonly Dictionary<string, (int Left, int Top, int Width, int Height, Vector2 Whole, int Start)?> pieces = [];
        readonly byte[] bytes;

        /// <exception cref="InvalidDataException">The file is damaged.</exception>
        public Sheet(byte[] bytes)
        {
            this.bytes = bytes;
            if (Checksum.Of(bytes) != 0) throw new InvalidDataException("its checksum is wrong");
            using var reader = new BinaryReader(new MemoryStream(bytes));
            for (int left = reader.ReadInt32(); left > 0; left--)
            {
                string name = reader.ReadString();
                if (!reader.ReadBoolean())
                {
                    pieces[name] = null;
                    continue;
                }
                int x = reader.ReadInt32(), y = reader.ReadInt32(), width = reader.ReadInt32(), height = reader.ReadInt32();
                var whole = new Vector2(reader.ReadSingle(), reader.ReadSingle());
                int size = reader.ReadInt32();
                pieces[name] = (x, y, width, height, whole, (int)reader.BaseStream.Position);
                reader.BaseStream.Position += size;
            }
        }

        public static byte[] Write(IReadOnlyList<(string Name, Pixels? Pixels)> pictures)
        {
            using var file = new MemoryStream();
            using var writer = new BinaryWriter(file);
            writer.Write(pictures.Count);
            foreach (var (name, pixels) in pictures)
            {
                writer.Write(name);
                writer.Write(pixels is not null);
                if (pixels is null) continue;
                foreach (int number in (int[])[pixels.Left, pixels.Top, pixels.Width, pixels.Height]) writer.Write(number);
                writer.Write(pixels.Whole.X);
                writer.Write(pixels.Whole.Y);
                using var packed = new MemoryStream();
                using (var packer = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) packer.Write(pixels.Bytes);
                writer.Write((int)packed.Length);
                writer.Write(packed.GetBuffer().AsSpan(0, (int)packed.Length));
            }
            writer.Write(Checksum.Of(file.GetBuffer().AsSpan(0, (int)file.Length)));
            return file.ToArray();
        }

        public Pixels? Get(string name)
        {
            if (pieces.GetValueOrDefault(name) is not var (left, top, width, height, whole, start)) return null;
            using var unpacked = new ZLibStream(new MemoryStream(bytes) { Position = start }, CompressionMode.Decompress);
            var pixels = new Pixels(left, top, width, height, whole);
            unpacked.ReadExactly(pixels.Bytes);
            return pixels;
        }
    }
}
