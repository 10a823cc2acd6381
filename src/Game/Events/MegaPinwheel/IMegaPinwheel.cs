namespace Orvat.DeveVudodad.MegaPinWheelModule;

/// <summary>The second reward of a win streak, which makes the colour bomb stronger.</summary>
public interface IMegaPinwheel
{
    bool IsMegaPinwheelEnabled { get; }
}
