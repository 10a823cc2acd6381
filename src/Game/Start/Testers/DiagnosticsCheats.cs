/*
 * Offers two ways to fail: an exception thrown inside a running routine, and Environment.FailFast,
 * which ends the process at once without running finally blocks.
 */
using System.Collections;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Cheats;

/// <summary>Lets testers see what becomes of an error that nobody expected.</summary>
public sealed class DiagnosticsCheats : BaseCheatsPart
{
    private const string Category = "System/Diagnostics";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(Category, "Crash stack overflow", () => Routine.Start(FailInNextFrame())),
        Button(Category, "Force crash abort", () => Environment.FailFast("A tester asked for it")),
    ];

    private static IEnumerator FailInNextFrame()
    {
        // Waiting one step moves the throw out of the button's click handler.
        yield return null;
        throw new NullReferenceException("A tester asked for it");
    }
}
