using Orvat.Framework;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>Stands for the texts of one language, which lie in the asset itself or in a file of the language's own.</summary>
public abstract class ProtoLocaleStreamingData : DataAsset
{
    private const string FolderName = "Locales";
    private const string FileName = "locale";

    [Authored] private TextAsset? _bytes = null;
    [Authored] private StreamingDataCompileType _compileType = StreamingDataCompileType.Include;
    [Authored] private int _languageId = 0;

    public static string LocalesStreamingDataPath => Path.Combine(StreamingData.FullStreamingDataPath, FolderName);

    public string LocaleStreamingDataPath => Path.Combine(LocalesStreamingDataPath, $"{_languageId}");

    public int LanguageId => _languageId;

    public string DataPath => Path.Combine(StreamingData.StreamingDataPath, FolderName, $"{_languageId}", FileName);

    /// <summary>Reads the locale anew with each call; none, with an error in the log, when it is not there.</summary>
    public Locale? LoadData()
    {
        switch (_compileType)
        {
            case StreamingDataCompileType.Include when _bytes is not null:
                return Locale.Parser.ParseFrom(_bytes.Bytes);
            case StreamingDataCompileType.StreamingAssets:
                return StreamingAssets.LoadData(DataPath) is { } bytes ? Locale.Parser.ParseFrom(bytes) : null;
            default:
                Log.Error($"Resource {this} isn`t include in build");
                return null;
        }
    }
}
