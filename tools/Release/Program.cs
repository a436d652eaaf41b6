/*
 * Builds the game for each wanted system and packs it. For each one the loop starts an empty
 * folder, adds the help text, lets MakeApplication or MakeProgram fill it through Publish, zips it
 * and deletes it. A failed build throws, which ends the run and leaves that folder behind, while
 * archives finished earlier stay.
 */
using System.Diagnostics;
using System.IO.Compression;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Storage;
using Thornvale.Release;

// Writes a ZIP for each system, for players who have neither the sources nor .NET.
// Words that begin with '-' are passed to the build.
const string Usage = "usage: Release FOLDER [win-x64 osx-arm64 osx-x64 linux-x64 ...] [-p:PROPERTY=VALUE ...]";
const string Name = "Thornvale Crest", Assembly = "Thornvale.Desktop";
const UnixFileMode Runnable = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute
    | UnixFileMode.GroupRead | UnixFileMode.GroupExecute | UnixFileMode.OtherRead | UnixFileMode.OtherExecute;

if (args.Length == 0)
{
    Console.Error.WriteLine(Usage);
    return 1;
}

// The sources are found as the parent of the content folder.
string target = Path.GetFullPath(args[0]), sources = Path.GetFullPath(Path.Combine(ContentFolder.Default.Path, ".."));
string icon = ContentFolder.Default.ReadText(PictureLibrary.FileOf("splash/icon", out _));
// A lookup gives an empty sequence for a missing key, so either kind of word may be absent.
var options = args[1..].ToLookup(static word => word.StartsWith('-'));
string[] settings = [.. options[true]], systems = [.. options[false]];
foreach (string system in systems.Length > 0 ? systems : ["win-x64", "osx-arm64", "osx-x64", "linux-x64"])
{
    string folder = Path.Combine(target, $"Thornvale-Crest-{system}"), archive = $"{folder}.zip";
    if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    Directory.CreateDirectory(folder);
    // One text serves a family of systems: osx-arm64 and osx-x64 both read osx.txt.
    string help = File.ReadAllText(Path.Combine(sources, "tools", "Release", $"{system.Split('-')[0]}.txt"));
    File.WriteAllText(Path.Combine(folder, "How to start.txt"), system.StartsWith("win", StringComparison.Ordinal) ? help.ReplaceLineEndings("\r\n") : help);

    if (system.StartsWith("osx", StringComparison.Ordinal)) MakeApplication(system, Path.Combine(folder, $"{Name}.app", "Contents"));
    else MakeProgram(system, folder);

    // CreateFromDirectory throws if the archive exists, while Delete accepts a missing file.
    File.Delete(archive);
    ZipFile.CreateFromDirectory(folder, archive, CompressionLevel.Optimal, includeBaseDirectory: false);
    Directory.Delete(folder, recursive: true);
    Console.WriteLine($"{archive}: {new FileInfo(archive).Length >> 20} MB");
}
return 0;

// One program to start, and a folder with everything else.
void MakeProgram(string system, string folder)
{
    bool isWindows = system.StartsWith("win", StringComparison.Ordinal);
    string launcher = Path.Combine(folder, isWindows ? $"{Name}.exe" : "thornvale-crest"), iconFile = Path.Combine(folder, "icon.ico");
    // The build reads this icon for the launcher, so it exists just during Publish and stays out
    // of the archive.
    File.WriteAllBytes(iconFile, IconFile.ForWindows(icon));
    Publish(system, Path.Combine(folder, "game"), $"-p:Launcher={launcher}", $"-p:LauncherIcon={iconFile}");
    File.Delete(iconFile);
    // Removes the game's own executable, so that the launcher is the one program to start.
    File.Delete(Path.Combine(folder, "game", isWindows ? $"{Assembly}.exe" : Assembly));
    // Must come before the archive is made, since on Unix the ZIP records the file modes. On
    // Windows the call would throw.
    if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(launcher, Runnable);
}

void MakeApplication(string system, string folder)
{
    string program = Path.Combine(folder, "MacOS"), resources = Path.Combine(folder, "Resources");
    Publish(system, program);
    Directory.CreateDirectory(resources);
    File.WriteAllBytes(Path.Combine(resources, "icon.icns"), IconFile.ForMac(icon));
    string version = typeof(IconFile).Assembly.GetName().Version!.ToString(3);
    string information = File.ReadAllText(Path.Combine(sources, "tools", "Release", "Info.plist")).Replace("VERSION", version, StringComparison.Ordinal);
    File.WriteAllText(Path.Combine(folder, "Info.plist"), information);
    if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(Path.Combine(program, Assembly), Runnable);
}

void Publish(string system, string folder, params string[] more)
{
    // The words are passed as a list, so paths with spaces need no quotes. The user's settings
    // come last because MSBuild takes the last value of a repeated property.
    string[] words = ["publish", Path.Combine(sources, "src", "Desktop"), "-c", "Release", "-r", system, "--self-contained", "-o", folder,
        "--artifacts-path", Path.Combine(sources, "out", "release"), "-p:PublishReadyToRun=true", "-p:DebugType=none", "-v", "quiet", "-nologo",
        .. more, .. settings];
    using var publish = Process.Start("dotnet", words);
    publish.WaitForExit();
    if (publish.ExitCode != 0) throw new InvalidOperationException($"The build for {system} has failed.");
    // A crash dumper of the runtime, which looks like a second program.
    foreach (string dumper in Directory.GetFiles(folder, "createdump*")) File.Delete(dumper);
}
