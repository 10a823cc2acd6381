/*
 * Tells taps from swipes in TapData, under fixed numbers.
 */
namespace Orvat.Framework.Analytics;

public enum GestureType
{
    Tap = 0,
    Swipe = 1,
}
