using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Sounds in the built content: a rendered file, with its length in seconds as details, and "loop" after it if it was made to start over.</summary>
internal static class SoundEntries
{
    private static Sound Read(ContentIndex index, ContentEntry entry) => new()
    {
        IsLooped = entry.Details.EndsWith(" loop", StringComparison.Ordinal),
        Name = entry.Id[(entry.Id.LastIndexOf('/') + 1)..],
        File = Path.Combine(index.Folder, entry.File),
        Seconds = float.Parse(entry.Details.Split(' ')[0], CultureInfo.InvariantCulture),
    };

    [ModuleInitializer]
    internal static void Register() => Assets.ReadWith(ContentKind.Sound, Read);
}
