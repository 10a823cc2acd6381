using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Whether something hides the whole picture. What lies behind it may then come piece by piece, some textures a frame; whoever takes it away waits until all is
/// there.
/// </summary>
public static class SceneCover
{
    private const double SecondsOfFrame = 0.008;

    private static int _frame;
    private static double _began;
    private static int _lackingFrame;

    public static bool IsUp { get; set; }

    /// <summary>The last frame drawn had all its textures, as sharp as they get.</summary>
    public static bool IsPictureWhole => _lackingFrame < GameTime.Frame - 1 && !StoredTextures.AreSharpening;

    /// <summary>Whether one more texture may come in this frame.</summary>
    internal static bool LetsIn()
    {
        if (_frame != GameTime.Frame)
            (_frame, _began) = (GameTime.Frame, GameTime.SinceStart);
        if (!IsUp || GameTime.SinceStart - _began < SecondsOfFrame)
            return true;
        _lackingFrame = GameTime.Frame;
        return false;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => (IsUp, _frame, _lackingFrame) = (false, -1, int.MinValue));
}
