namespace Orvat.Framework.Platforms;

public sealed class DeviceId : IDeviceId
{
    private readonly string _value = Device.Id;

    public string Value() => _value;
}
