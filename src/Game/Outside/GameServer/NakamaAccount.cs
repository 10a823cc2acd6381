using Nakama;

namespace Orvat.DeveVudodad.Nakama.Impl;

public sealed class NakamaAccount : INakamaAccount
{
    private IApiAccount? _record;

    public event Action? OnGetAccount;

    public bool Exist => _record is not null;

    public string? Email => _record?.Email;

    public string? UserName => _record?.User.Username;

    public string UserId => _record?.User.Id ?? "";

    public string? UserDisplayedName => _record?.User.DisplayName;

    public string? UserAvatarUrl => _record?.User.AvatarUrl;

    public string? Metadata => _record?.User.Metadata;

    public string GoogleId => _record?.User.GoogleId ?? "";

    public string AppleId => _record?.User.AppleId ?? "";

    public string FacebookId => _record?.User.FacebookId ?? "";

    public string CustomId => _record?.CustomId ?? "";

    public void Update(IApiAccount record)
    {
        _record = record;
        OnGetAccount?.Invoke();
    }

    public void Clear() => _record = null;

    public bool CheckLinkDeviceId(string deviceId) => _record?.Devices.Any(device => device.Id == deviceId) == true;
}
