/*
 * Passes on the device's UTC clock unchecked, with no server or saved moment.
 */
namespace Orvat.Framework.AppTime.Impl;

/// <summary>Trusts the device.</summary>
public sealed class AppTimeModuleMock : IAppTimeModule
{
    public DateTime GetDateTime() => Device.UtcNow;
}
