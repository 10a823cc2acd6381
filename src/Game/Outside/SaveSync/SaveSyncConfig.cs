using Orvat.DeveVudodad.SaveSync.Impl;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class SaveSyncConfig : ISaveSyncConfig
{
    public void SetEnable(bool isEnabled) => IsEnabled = isEnabled;
}
