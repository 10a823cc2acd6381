using Orvat.DeveVudodad.MegaPinWheelModule;

namespace Orvat.DeveVudodad.MegaPinWheelModule;

public sealed class MockMegaPinwheel : IMegaPinwheel
{
    public bool IsMegaPinwheelEnabled => false;
}
