using Workbench;

namespace Bench;

/// <summary>
/// Code of libraries for the game's own types, such as a list of its moves, is compiled while somebody plays, in the very frame that needs it first.
/// This plays, notes that code and writes it down where publishing finds it, to compile it ahead.
/// </summary>
internal static class FirstUses
{
    public const string Name = "first-uses";

    private const string ProfileFile = "src/Desktop/first-uses.mibc";
    private const int Games = 12;

    public static void Write()
    {
        using var compiled = new CompiledWhilePlaying();
        // Only in a window is anything drawn. The restless see the rest of the game.
        typeof(Journey).Assembly.EntryPoint!.Invoke(null, [new[] { "--journey", "1" }]);
        RestlessGames.Run(1, Games);

        var methods = compiled.FindGenericOnes();
        File.WriteAllBytes(ProfileFile, MethodProfile.Write(methods));
        Console.WriteLine($"{ProfileFile} names {methods.Count} methods");
    }
}
