using Engine.UI;

namespace Orvat.Framework.InputModule;

/// <summary>Gets two-finger pinches and steps of the wheel.</summary>
public interface IScaleHandler
{
    /// <param name="pointers">The two fingers, or the mouse alone. The array is used again for the next call.</param>
    /// <param name="scaleDelta">How many pixels the fingers came closer; below 0 when they moved apart.</param>
    void OnScale(PointerEvent[] pointers, float scaleDelta);
}
