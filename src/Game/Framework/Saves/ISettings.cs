namespace Orvat.Framework.Settings;

public interface ISettings
{
    T? GetSettingsData<T>();
}

/// <summary>Marks one part of the settings.</summary>
public interface ISettingsPart;

/// <summary>The device's settings changed and are to be written.</summary>
public sealed record SaveSettingsSignal;
