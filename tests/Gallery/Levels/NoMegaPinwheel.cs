/*
 * Reports the mega pinwheel as switched off at all times.
 */
using Orvat.DeveVudodad.MegaPinWheelModule;

namespace Gallery.Levels;

internal sealed class NoMegaPinwheel : IMegaPinwheel
{
    public bool IsMegaPinwheelEnabled => false;
}
