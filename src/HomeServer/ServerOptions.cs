/*
 * Turns the command line into a record of options. Read begins with the defaults and replaces one
 * property for each argument, so the last of several equal options wins. What it doesn't know, or
 * a value that is missing or out of range, throws a FormatException whose message is fit to be
 * shown.
 */
using System.Globalization;
using Server;

namespace HomeServer;

/// <summary>What the command line asks for.</summary>
internal sealed record ServerOptions
{
    public const string Help = """
        --port 7350         where it answers, on this computer alone
        --folder DATA       holds its file; home-server without it
        --key KEY           what games must name to be let in
        --host NAME         serves requests to that name as well, such as those that a server with https hands on
        --megabytes 64      how long the file may become
        --players           shows who has an account, and ends
        --delete ID         deletes an account with all that belongs to it, and ends
        """;

    public int Port { get; private init; } = 7350;

    /// <summary>
    /// Made absolute when it is read, so messages name the full path.
    /// </summary>
    public string Folder { get; private init; } = Path.GetFullPath("home-server");

    public string Key { get; private init; } = "defaultkey";

    /// <summary>
    /// Null adds no name to those of this computer.
    /// </summary>
    public string? Host { get; private init; }

    public int Megabytes { get; private init; } = GameServer.UsualMegabytes;

    public bool ArePlayersWanted { get; private init; }

    /// <summary>
    /// Null means that nothing is to be deleted.
    /// </summary>
    public string? Deleted { get; private init; }

    public bool IsHelpWanted { get; private init; }

    /// <exception cref="FormatException">It asks for what there isn't.</exception>
    public static ServerOptions Read(IReadOnlyList<string> arguments)
    {
        var options = new ServerOptions();
        for (var i = 0; i < arguments.Count; i++)
        {
            // Also --port=7350.
            var parts = arguments[i].Split('=', 2);
            var name = parts[0];
            // Takes what follows the first equals sign, or else the next argument, and moves i
            // past it. It is called only by options that need a value, so --players swallows
            // nothing. The next argument is taken whatever it looks like: --key --players makes
            // "--players" the key.
            string Value() => parts.Length > 1 ? parts[1] : ++i < arguments.Count ? arguments[i] : throw new FormatException($"{name} needs a value.");
            options = name switch
            {
                "--port" => options with { Port = ReadNumber(name, Value(), ushort.MaxValue) },
                "--folder" => options with { Folder = Path.GetFullPath(Value()) },
                "--key" => options with { Key = Value() },
                "--host" => options with { Host = Value() },
                "--megabytes" => options with { Megabytes = ReadNumber(name, Value(), 1000) },
                "--players" => options with { ArePlayersWanted = true },
                "--delete" => options with { Deleted = Value() },
                "--help" => options with { IsHelpWanted = true },
                _ => throw new FormatException($"There is no option {arguments[i]}."),
            };
        }
        return options;
    }

    /// <summary>
    /// NumberStyles.None allows digits alone, so "+5", "-1" and " 5" are refused like 0 and numbers
    /// above the largest.
    /// </summary>
    private static int ReadNumber(string name, string text, int largest) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number >= 1 && number <= largest
            ? number
            : throw new FormatException($"{name} is a number from 1 to {largest}, not {text}.");
}
