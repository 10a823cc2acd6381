namespace Orvat.DeveVudodad.MegaPinWheelModule;

/// <summary>The second reward of a win streak, which makes the colour bomb stronger.</summary>
public interface IMegaPinwheel
{
    bool IsMegaPinwheelEnabled { get; }

    void SwitchMegaPinWheel(bool isEnabled);
}

/// <summary>Off, unless a test or a tester switches it on.</summary>
public sealed class MockMegaPinwheel : IMegaPinwheel
{
    public bool IsMegaPinwheelEnabled { get; set; }

    public void SwitchMegaPinWheel(bool isEnabled) => IsMegaPinwheelEnabled = isEnabled;
}
