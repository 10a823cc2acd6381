namespace Orvat.DeveVudodad.MegaPinWheelModule;

/// <summary>The second reward of a win streak, which makes the colour bomb stronger.</summary>
public interface IMegaPinwheel
{
    bool IsMegaPinwheelEnabled { get; }
}

/// <summary>Off, unless a test switches it on.</summary>
public sealed class MockMegaPinwheel : IMegaPinwheel
{
    public bool IsMegaPinwheelEnabled { get; set; }
}
