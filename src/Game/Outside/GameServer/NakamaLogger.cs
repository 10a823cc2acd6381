using System.Globalization;
using System.Text.RegularExpressions;
using Nakama;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Keeps what goes over the network to the game's server and back, for those who help players. What opens an account is struck out.</summary>
public sealed partial class NakamaLogger : ILogger
{
    private const int MostLetters = 4000;

    private readonly NetworkLogWriter _networkLogWriter = new();

    public NakamaLogger() => _networkLogWriter.Init();

    // The text may itself stand within a text of JSON, with its quotes escaped. Ids of devices and players open accounts, too.
    [GeneratedRegex("""(\\*"(?:password|token|refresh_token|custom_id)\\*"\s*:\s*\\*")(?:[^"\\]|\\[^"])*""")]
    private static partial Regex Credentials { get; }

    [GeneratedRegex("""(/(?:authenticate|link|unlink)/(?:device|custom)\b.*?\{"id":")[^"]*|("devices":\[)[^\]]*""")]
    private static partial Regex Ids { get; }

    public void DebugFormat(string format, params object[] args) => InfoFormat(format, args);

    public void InfoFormat(string format, params object[] args)
    {
        var line = string.Format(CultureInfo.InvariantCulture, format, args);
        line = Ids.Replace(Credentials.Replace(line, "$1[..]"), "$1$2[..]");
        _networkLogWriter.WriteLine(line.Length > MostLetters ? $"{line[..MostLetters]} [...]" : line);
    }

    public void WarnFormat(string format, params object[] args) => InfoFormat(format, args);

    public void ErrorFormat(string format, params object[] args) => InfoFormat(format, args);
}
