namespace Orvat.Framework.Settings;

/// <summary>Answers any part of the settings by its type.</summary>
public interface ISettings
{
    T? GetSettingsData<T>();
}

/// <summary>Marks one part of the settings.</summary>
public interface ISettingsPart;

/// <summary>The device's settings changed and are to be written.</summary>
public sealed record SaveSettingsSignal;

/// <summary>Answers new parts.</summary>
public sealed class MockSettings : ISettings, IModule
{
    public T? GetSettingsData<T>() => NewPart.OrNone<T>();
}
