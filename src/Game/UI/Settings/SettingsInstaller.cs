/*
 * Loads the settings from the data folder at install time, or builds defaults, and shares one
 * SettingsData and its parts through the container. Consumers change those bound objects in place,
 * and a SaveSettingsSignal makes SaveData serialize the same objects. Replacing a part on
 * SettingsData later would leave its holders with an instance that is no longer saved.
 */
using Orvat.Framework;
using Orvat.Framework.Settings;
using Orvat.HollinOfUsko.Localization.Data;
using Orvat.HollinOfUsko.Settings.Data;
using Orvat.HollinOfUsko.Sound.Data;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Binds the device's settings, which outlive any save, and writes them whenever somebody fires a <see cref="SaveSettingsSignal"/>.</summary>
public sealed class SettingsInstaller : ContextInstaller
{
    /// <summary>Holds the binary message, whatever its ending says.</summary>
    private const string LOCAL_STORAGE_PATH = "settings.json";

    private const int DefaultFrameRate = 60;

    private readonly ProtoMarshaller<SettingsData> _marshaller = new();
    private SettingsData _settings = null!;
    private string _settingsPath = "";

    public static SettingsData GetDefaultSettings() => new()
    {
        Localization = new LocalizationSettings { Language = GetDeviceLanguage() },
        Sound = new SoundSettings { IsSoundEnabled = true, IsMusicEnabled = true },
        Engine = new EngineSettings { TargetFrameRate = DefaultFrameRate },
    };

    public override void InstallBindings()
    {
        // GetSettings reads this path, so it has to be set first.
        _settingsPath = Path.Combine(OrvatDataPath.PersistentDataPath, LOCAL_STORAGE_PATH);
        _settings = GetSettings();
        Container.BindAll<SettingsData>().ToInstance(_settings);
        Container.BindAll<LocalizationSettings>().ToInstance(_settings.Localization);
        Container.BindAll<SoundSettings>().ToInstance(_settings.Sound);
        Container.Bind<EngineSettings>().ToInstance(_settings.Engine);
        Container.DeclareSignal<SaveSettingsSignal>();
        Container.BindSignal<SaveSettingsSignal>(_ => SaveData());
        ApplyEngineSettings();
    }

    /// <summary>
    /// Matches the exact code the device reports; "de" gives De, while an unlisted one such as "fi"
    /// gives En.
    /// </summary>
    private static Language GetDeviceLanguage() => Device.Language switch
    {
        "cs" => Language.Cs,
        "de" => Language.De,
        "es" => Language.Es,
        "fr" => Language.Fr,
        "it" => Language.It,
        "ja" => Language.Ja,
        "ko" => Language.Ko,
        "nl" => Language.Nl,
        "pl" => Language.Pl,
        "pt" => Language.Pt,
        "ru" => Language.Ru,
        "sv" => Language.Sv,
        "zh" => Language.Zh,
        _ => Language.En,
    };

    private SettingsData GetSettings()
    {
        // The defaults serve three cases: no file yet, a stored file that lacks a part, and a file
        // that can't be read. None of them writes anything; the file first appears with the next
        // save signal.
        var settings = GetDefaultSettings();
        if (!File.Exists(_settingsPath))
            return settings;
        try
        {
            using var file = File.OpenRead(_settingsPath);
            var stored = _marshaller.Read(file);
            // An older file may lack a part.
            stored.Localization ??= settings.Localization;
            stored.Sound ??= settings.Sound;
            stored.Engine ??= settings.Engine;
            return stored;
        }
        catch (Exception exception)
        {
            Log.Warning($"The settings can't be read and begin anew: {exception.Message}");
            return settings;
        }
    }

    private void SaveData()
    {
        // Serializing into memory first means that a failure there leaves the stored file
        // untouched.
        using var bytes = new MemoryStream();
        _marshaller.Write(_settings, bytes);
        try
        {
            // GetBuffer returns the whole backing array, which may be longer than what was
            // written, so it is cut to Length; stray zero bytes would otherwise end up in the
            // file.
            SafeFile.WriteAllBytes(_settingsPath, bytes.GetBuffer().AsSpan(0, (int)bytes.Length));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // They last for this run.
            Log.Error($"The settings can't be written: {exception.Message}");
        }
    }

    private void ApplyEngineSettings() => Device.TargetFrameRate = _settings.Engine.TargetFrameRate;
}
