using Orvat.Framework;
using Orvat.Framework.Settings;

namespace Orvat.HollinOfUsko.Settings.Data;

public partial class SettingsData : ISettings
{
    public T? GetSettingsData<T>() => DocumentParts<SettingsData, ISettingsPart>.Find(this, typeof(T)) is T part ? part : default;
}

public partial class EngineSettings : ISettingsPart;

/// <summary>The same without a stored message, for those who only pass it on.</summary>
public sealed record EngineSettingsPart(int TargetFrameRate) : ISettingsPart;

public partial class ServerSettings : ISettingsPart;

public partial class StatisticsSettings : ISettingsPart;
