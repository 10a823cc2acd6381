namespace Orvat.Framework.Settings;

/// <summary>Marks one part of the settings.</summary>
public interface ISettingsPart;
