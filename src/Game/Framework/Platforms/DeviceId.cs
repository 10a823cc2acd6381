using System.Security.Cryptography;
using System.Text;

namespace Orvat.Framework.Platforms;

public interface IDeviceId
{
    string Value();

    /// <summary>Gives another id the form of a GUID: the same id always the same one.</summary>
    sealed class GuidFrom(IDeviceId inner) : IDeviceId
    {
        public string Value()
        {
            var id = inner.Value();
            var guid = Guid.TryParse(id, out var parsed) ? parsed : new Guid(MD5.HashData(Encoding.UTF8.GetBytes(id)));
            return guid.ToString();
        }
    }
}

public sealed class DeviceId : IDeviceId
{
    private readonly string _value = Device.Id;

    public string Value() => _value;
}
