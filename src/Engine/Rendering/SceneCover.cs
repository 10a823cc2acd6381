using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Whether something hides the whole picture. What lies behind it may then come piece by piece, some textures a frame; whoever takes it away waits until all is
/// there.
/// </summary>
public static class SceneCover
{
    private const double SecondsOfFrame = 0.016;

    private static int _frame;
    private static double _began;
    private static int _lackingFrame;
    private static int _changedIn = -1;

    public static bool IsUp
    {
        get;
        set
        {
            if (field != value)
                _changedIn = GameTime.Frame;
            field = value;
        }
    }

    /// <summary>Also the frame in which the cover begins to go, which still shows all of it.</summary>
    public static bool HidesFrame => IsUp || _changedIn == GameTime.Frame;

    /// <summary>The last frame drawn had all its textures, and the next one has them as sharp as they get.</summary>
    public static bool IsPictureWhole => _lackingFrame < GameTime.Frame - 1 && !StoredTextures.AreSharpening;

    /// <summary>Whether one more texture may come in this frame.</summary>
    internal static bool LetsIn()
    {
        if (_frame != GameTime.Frame)
            (_frame, _began) = (GameTime.Frame, GameTime.SinceStart);
        // The first one shows the cover itself.
        if (!IsUp || _changedIn == GameTime.Frame || GameTime.SinceStart - _began < SecondsOfFrame)
            return true;
        _lackingFrame = GameTime.Frame;
        return false;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => (IsUp, _frame, _lackingFrame, _changedIn) = (false, -1, int.MinValue, -1));
}
