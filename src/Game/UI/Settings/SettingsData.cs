using Orvat.Framework;
using Orvat.Framework.Settings;

namespace Orvat.HollinOfUsko.Settings.Data;

public partial class SettingsData : ISettings
{
    public T? GetSettingsData<T>() => DocumentParts<SettingsData, ISettingsPart>.Find(this, typeof(T)) is T part ? part : default;
}

public partial class EngineSettings : ISettingsPart;

public partial class ServerSettings : ISettingsPart;

public partial class StatisticsSettings : ISettingsPart;
