using System.Globalization;
using System.Runtime.InteropServices;

namespace Thornvale.Bench;

/// <summary>
/// The resident size counts every mapping of a file by itself. .NET maps its assemblies twice, and pages that both mappings show exist only once.
/// </summary>
static class MappedFiles
{
    const ulong PresentPageOfFile = 1ul << 63 | 1ul << 61;

    static readonly HashSet<long> seen = [];
    static readonly ulong[] pages = new ulong[512];

    /// <summary>The bytes that the resident size of this process counts more than once.</summary>
    public static long CountedAgain()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        using var table = File.OpenHandle("/proc/self/pagemap");
        long again = 0;
        foreach (var file in File.ReadLines("/proc/self/maps").Select(static line => line.Split(' ')).GroupBy(static mapping => (Device: mapping[3], Node: mapping[4])))
        {
            if (file.Key.Node == "0") continue;
            seen.Clear();
            foreach (string[] mapping in file)
            {
                long[] range = [.. mapping[0].Split('-').Select(PageAt)];
                long place = PageAt(mapping[2]) - range[0];
                for (long page = range[0]; page < range[1]; page += pages.Length)
                {
                    var some = pages.AsSpan(0, (int)Math.Min(pages.Length, range[1] - page));
                    RandomAccess.Read(table, MemoryMarshal.AsBytes(some), page * sizeof(ulong));
                    for (int i = 0; i < some.Length; i++)
                        if ((some[i] & PresentPageOfFile) == PresentPageOfFile && !seen.Add(place + page + i)) again++;
                }
            }
        }
        return again * Environment.SystemPageSize;
    }

    static long PageAt(string address) => long.Parse(address, NumberStyles.HexNumber) / Environment.SystemPageSize;
}
