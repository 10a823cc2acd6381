using System.Globalization;

namespace Desktop;

/// <summary>What the command line may ask of any program that shows the game.</summary>
public sealed record LaunchOptions
{
    public const string Usage = """
        Options:
          --size WIDTHxHEIGHT size of the window, which otherwise comes back as it was left
          --seed NUMBER       makes chance repeat itself
          --frames NUMBER     end after so many frames
          --picture FILE      save a picture of the window after two seconds and at the end
        """;

    /// <summary>None for the one that the window had.</summary>
    public (int Width, int Height)? Size { get; private init; }

    public ulong Seed { get; private init; } = (ulong)Environment.TickCount64;

    public int Frames { get; private init; } = int.MaxValue;

    public string? Picture { get; private init; }

    /// <summary>Throws a <see cref="FormatException"/> that says in one line what is wrong.</summary>
    public static LaunchOptions Parse(string[] arguments)
    {
        var options = new LaunchOptions();
        for (var i = 0; i < arguments.Length; i += 2)
        {
            var value = i + 1 < arguments.Length ? arguments[i + 1] : throw new FormatException($"{arguments[i]} needs a value");
            options = arguments[i] switch
            {
                "--size" => options with { Size = ParseSize(value) },
                "--seed" => options with { Seed = (ulong)ParseNumber(value) },
                "--frames" => options with { Frames = ParseNumber(value) },
                "--picture" => options with { Picture = value },
                _ => throw new FormatException($"There is no option {arguments[i]}"),
            };
        }
        return options;
    }

    public static int ParseNumber(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number > 0
        ? number
        : throw new FormatException($"'{text}' is no whole number above 0");

    private static (int, int) ParseSize(string text) => text.Split('x') is [var width, var height]
        ? (ParseNumber(width), ParseNumber(height))
        : throw new FormatException($"'{text}' is no size: write it as 720x1280");
}
