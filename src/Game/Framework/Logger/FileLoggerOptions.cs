namespace Orvat.Framework.Logger;

/// <summary>Where log files lie and how many there may be.</summary>
public sealed class FileLoggerOptions : DataAsset
{
    [Authored] private string _directory = "logs";
    [Authored] private string _fileName = "log";
    [Authored] private string _extension = "txt";
    [Authored] private int _sizeLimit = 10 * 1024 * 1024;
    [Authored] private int fileLimit = 3;

    public string Directory => Path.Combine(OrvatDataPath.PersistentDataPath, _directory);

    public string FileName => _fileName;

    public string Extension => _extension;

    /// <summary>In bytes; a larger file is put aside.</summary>
    public int? SizeLimit => _sizeLimit;

    public bool IsSizeLimitExist => _sizeLimit > 0;

    /// <summary>How many files the folder keeps when the game starts.</summary>
    public int FileLimit => fileLimit;
}
