using System.Runtime.CompilerServices;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Keeps flashes apart, whatever goes off: more than three a second can harm people.</summary>
internal static class FlashPace
{
    private const double SecondsBetweenFlashes = 0.34;

    private static double _next;

    public static bool TryTakeTurn()
    {
        if (GameTime.Unscaled.Now < _next)
            return false;
        _next = GameTime.Unscaled.Now + SecondsBetweenFlashes;
        return true;
    }

    [ModuleInitializer]
    internal static void Reset() => RunOnce.BeforeFirstScene(() => _next = 0);
}
