using Desktop;

namespace Workbench;

/// <summary>What developers may ask for besides what the game's own command line offers.</summary>
internal sealed record WorkbenchOptions(LaunchOptions Launch)
{
    public const string Usage = LaunchOptions.Usage + """

          --scene NAME        start with this scene, such as gallery, kit or windows; the scene "scenes" offers them all
          --level NAME        start the scene match3 with this level
          --record NAME       record the first level played as a test, and save it when the player leaves the level
          --packs FOLDER      play the game with the packs of that folder on offer; the next start has them
          --notch PIXELS      the upper edge of the screen is cut off by so much, in its middle
          --journey NUMBER    let a new player go in and play so many levels, and tell of the longest frames
        """;

    public string? Scene { get; private init; }

    public string? Level { get; private init; }

    public string? Record { get; private init; }

    /// <summary>Where they were published.</summary>
    public string? Packs { get; private init; }

    public int? Notch { get; private init; }

    public int? Journey { get; private init; }

    /// <summary>Throws a <see cref="FormatException"/> that says in one line what is wrong.</summary>
    public static WorkbenchOptions Parse(string[] arguments)
    {
        var pairs = arguments.Chunk(2).ToList();
        return new WorkbenchOptions(LaunchOptions.Parse([.. pairs.Where(pair => !IsOwn(pair)).SelectMany(pair => pair)]))
        {
            Scene = Find("--scene"),
            Level = Find("--level"),
            Record = Find("--record"),
            Packs = Find("--packs"),
            Notch = Find("--notch") is { } pixels ? LaunchOptions.ParseNumber(pixels) : null,
            Journey = Find("--journey") is { } levels ? LaunchOptions.ParseNumber(levels) : null,
        };

        string? Find(string option) => pairs.FindLast(pair => pair[0] == option)?[1];
    }

    private static bool IsOwn(string[] pair) => pair is ["--scene" or "--level" or "--record" or "--packs" or "--notch" or "--journey", _];
}
