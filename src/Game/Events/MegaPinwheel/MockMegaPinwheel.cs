namespace Orvat.DeveVudodad.MegaPinWheelModule;

/// <summary>Off, unless a test switches it on.</summary>
public sealed class MockMegaPinwheel : IMegaPinwheel
{
    public bool IsMegaPinwheelEnabled { get; set; }
}
