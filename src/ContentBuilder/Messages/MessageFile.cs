using System.Globalization;
using System.Text.RegularExpressions;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.RemoteConfigs;
using Any = Google.Protobuf.WellKnownTypes.Any;

namespace ContentBuilder.Messages;

/// <summary>
/// A JSON document that names its message, as in "@type": "/BalanceData", is checked against the message's schema and
/// stored in the binary form, which the game reads many times faster.
/// </summary>
internal static partial class MessageFile
{
    private static readonly TypeRegistry Messages = TypeRegistry.FromFiles(
        BalanceDataReflection.Descriptor, RemoteConfigReflection.Descriptor, ConfigReflection.Descriptor, QuestTreeReflection.Descriptor);

    private static readonly JsonParser Parser = new(JsonParser.Settings.Default.WithTypeRegistry(Messages));

    /// <summary>Documents have names for these, messages numbers. No two share a name.</summary>
    private static readonly Dictionary<string, int> Numbers = new[] { typeof(TokenId), typeof(TokenShopItemId), typeof(InAppItemId) }
        .SelectMany(ids => Enum.GetValues(ids).Cast<object>()).ToDictionary(id => $"{id}", id => (int)id);

    public static bool IsMeant(string text) => text.Contains("\"@type\"", StringComparison.Ordinal);

    public static ContentEntry Convert(SourceFile source, string text, string output)
    {
        var file = $"{source.Id}.bytes";
        var path = Path.Combine(output, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, Read(source, text).Span);
        return new ContentEntry(source.Id, ContentKind.Text, file, source.Name);
    }

    private static ByteString Read(SourceFile source, string text)
    {
        try
        {
            return Parser.Parse<Any>(NumberNames(text)).Value;
        }
        catch (Exception exception) when (exception is IOException or InvalidOperationException)
        {
            throw new ContentException([new ContentError(source.Name, FindLine(text, exception.Message), exception.Message)]);
        }
    }

    private static string NumberNames(string text) => Names().Replace(text, name =>
        Numbers.TryGetValue(name.Value, out var number) ? number.ToString(CultureInfo.InvariantCulture) : name.Value);

    /// <summary>Names stand as values of a token's id and as keys.</summary>
    [GeneratedRegex("""(?<=token_id":\s*")\w+(?=")|(?<=")[A-Z]\w+(?="\s*:)""")]
    private static partial Regex Names();

    /// <summary>The parser tells no line, but ends its complaint about a field with the field's name.</summary>
    private static int FindLine(string text, string message)
    {
        var field = text.IndexOf($"\"{message[(message.LastIndexOf(' ') + 1)..]}\"", StringComparison.Ordinal);
        return 1 + text.AsSpan(0, Math.Max(field, 0)).Count('\n');
    }
}
