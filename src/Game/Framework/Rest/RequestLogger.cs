/*
 * Appends lines to a text file whose name is settled once, in the constructor, which also creates
 * the directory and writes the first line. An instance that lives past midnight goes on writing to
 * the same file.
 */
using System.Globalization;

namespace Orvat.Framework.Rest;

/// <summary>Adds lines to the network log of the day on which it was made.</summary>
public sealed class RequestLogger
{
    private readonly string _filePath;

    public RequestLogger(string logDirectory)
    {
        Directory.CreateDirectory(logDirectory);
        var now = Device.Now;
        _filePath = Path.Combine(logDirectory, string.Create(CultureInfo.InvariantCulture, $"network {now:yyyy-MM-dd}.log"));
        WriteLine(string.Create(CultureInfo.InvariantCulture, $"[{now:HH:mm:ss}] Init log."));
    }

    public void WriteLine(string line)
    {
        try
        {
            File.AppendAllLines(_filePath, [line]);
        }
        catch (Exception exception)
        {
            // A failed write is only reported, so logging can't break the caller. Creating the
            // directory in the constructor has no such guard.
            Log.Exception(exception);
        }
    }
}
