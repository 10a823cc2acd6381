using Google.Protobuf;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>Stands for the texts of one language, which lie in the asset itself or in a file of the language's own.</summary>
public abstract class ProtoLocaleStreamingData : KeptLocale<Locale>
{
    public const string FileName = "locale";

    private const string FolderName = "Locales";

    [Authored] private int _languageId = 0;

    public static string LocalesStreamingDataPath => Path.Combine(FullStreamingDataPath, FolderName);

    public string LocaleStreamingDataPath => Path.Combine(LocalesStreamingDataPath, $"{_languageId}");

    public int LanguageId => _languageId;

    public override string DataPath => Path.Combine(StreamingDataPath, FolderName, $"{_languageId}", FileName);

    protected override MessageParser<Locale> Parser => Locale.Parser;
}

/// <summary>The texts of one language.</summary>
public sealed class ProtoLocale : ProtoLocaleStreamingData, IProtoLocale;

/// <summary>The development locale.</summary>
public sealed class DevProtoLocale : KeptLocale<DevLocale>, IDevProtoLocale
{
    public int LanguageId => -1;

    protected override MessageParser<DevLocale> Parser => DevLocale.Parser;

    public void ChangeStateForKey(string key, LocaleStringState state) => Kept.ChangeStateForKey(key, state);

    public Dictionary<string, string> GetStringsWithState(LocaleStringState state) => Kept.GetStringsWithState(state);
}
