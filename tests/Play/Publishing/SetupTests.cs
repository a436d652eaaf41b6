using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;
using System.Security.Cryptography;

namespace Thornvale.Play.Tests.Publishing;

/// <summary>./play and ./test on a computer without .NET, whose packages have none either.</summary>
public sealed class SetupTests : IDisposable
{
    const string Address = "https://builds.dotnet.microsoft.com/dotnet/Sdk/10.0.199/dotnet-sdk-10.0.199-linux-x64.tar.gz";

    readonly string folder = Directory.CreateTempSubdirectory("setup").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [LinuxFact]
    public void A_downloaded_SDK_runs_only_with_the_published_checksum()
    {
        Directory.CreateDirectory(Path.Combine(folder, "bin"));
        File.WriteAllText(Path.Combine(folder, "global.json"), """{ "sdk": { "version": "10.0.100" } }""");
        foreach (string program in (string[])["bash", "cat", "cut", "grep", "gzip", "mkdir", "mv", "rm", "sha512sum", "tar"])
            File.CreateSymbolicLink(Path.Combine(folder, "bin", program), Path.Combine("/usr/bin", program));
        WriteProgram("bin/uname", "echo Linux x86_64");
        // The last argument decides: an address ending in .json gets the release list, any other
        // the archive. Both are read from the working directory.
        WriteProgram("bin/curl", """[[ ${!#} == *.json ]] && cat releases.json || cat sdk.tar.gz""");
        WriteProgram("sdk/dotnet", "echo 10.0.199");
        // The block must end before the hash is taken, as disposing the stream writes the end of
        // the archive.
        using (var archive = new GZipStream(File.Create(Path.Combine(folder, "sdk.tar.gz")), CompressionLevel.Fastest))
            TarFile.CreateFromDirectory(Path.Combine(folder, "sdk"), archive, includeBaseDirectory: false);

        string sum = Convert.ToHexStringLower(SHA512.HashData(File.ReadAllBytes(Path.Combine(folder, "sdk.tar.gz"))));
        // As long as a real SHA-512 sum, 128 digits, so that only its value is wrong.
        Publish(new string('0', sum.Length));
        Assert.Equal(1, SetUp());
        Assert.False(Directory.Exists(Path.Combine(folder, "out", "dotnet")));
        Publish(sum);
        Assert.Equal(0, SetUp());
    }

    /// <summary>
    /// The arm64 entry comes first with a hash that cannot match, so picking by position instead of
    /// platform fails.
    /// </summary>
    void Publish(string sum) => File.WriteAllText(Path.Combine(folder, "releases.json"), $$"""
        { "files": [
          { "name": "dotnet-sdk-linux-arm64.tar.gz", "url": "{{Address.Replace("x64", "arm64")}}", "hash": "1" },
          { "name": "dotnet-sdk-linux-x64.tar.gz", "url": "{{Address}}", "hash": "{{sum}}" }
        ] }
        """);

    int SetUp()
    {
        string needs = Path.Combine(ContentFolder.Default.Path, "..", "tools", "needs.sh");
        var start = new ProcessStartInfo("/usr/bin/bash", ["-euo", "pipefail", "-c", $". '{needs}'; need_dotnet; dotnet --version"])
        {
            WorkingDirectory = folder, RedirectStandardInput = true, RedirectStandardError = true, Environment = { ["PATH"] = Path.Combine(folder, "bin") },
        };
        using var shell = Process.Start(start)!;
        shell.StandardInput.Close();
        // Read to the end before waiting, or a full pipe would block the shell forever.
        shell.StandardError.ReadToEnd();
        shell.WaitForExit();
        return shell.ExitCode;
    }

    void WriteProgram(string name, string line)
    {
        string path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, $"#!/usr/bin/bash\n{line}\n");
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
