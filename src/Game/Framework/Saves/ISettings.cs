namespace Orvat.Framework.Settings;

/// <summary>Marks one part of the settings.</summary>
public interface ISettingsPart;

/// <summary>The device's settings changed and are to be written.</summary>
public sealed record SaveSettingsSignal;
