namespace Orvat.Framework.Analytics;

/// <summary>The device's name and its model. On a computer the first is mostly its owner's name, so it stays empty.</summary>
public sealed class SystemDeviceName
{
    private readonly string _deviceModel = Device.Model;

    public override string ToString() => $" : {_deviceModel}";
}
