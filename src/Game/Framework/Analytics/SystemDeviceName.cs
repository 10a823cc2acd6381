namespace Orvat.Framework.Analytics;

public sealed class SystemDeviceName
{
    private readonly string _deviceName = Device.Name;
    private readonly string _deviceModel = Device.Model;

    public override string ToString() => $"{_deviceName} : {_deviceModel}";
}
