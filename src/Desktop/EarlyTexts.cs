using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;
using Orvat.HollinOfUsko.Settings;

namespace Desktop;

/// <summary>Texts for players who see no window: nothing of the game runs, so they come from the file itself, in the language of the system.</summary>
internal static class EarlyTexts
{
    public const string NoOpenGl = "start_no_opengl";
    public const string NotAnswering = "start_not_answering";

    /// <summary>None where the content is missing.</summary>
    public static string? Find(string key)
    {
        var language = SettingsInstaller.GetDefaultSettings().Localization.LanguageId;
        var path = new[] { language, (int)Language.En }
            .Select(id => Path.Combine(ProtoLocaleStreamingData.LocalesStreamingDataPath, $"{id}", ProtoLocaleStreamingData.FileName)).FirstOrDefault(File.Exists);
        return path is null ? null : Locale.Parser.ParseFrom(File.ReadAllBytes(path)).Data.GetValueOrDefault(key);
    }
}
