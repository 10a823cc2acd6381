namespace Orvat.Framework.Settings;

/// <summary>The device's settings changed and are to be written.</summary>
public sealed record SaveSettingsSignal;
