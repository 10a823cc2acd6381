using Google.Protobuf;
using Google.Protobuf.Reflection;
using Google.Protobuf.WellKnownTypes;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace ContentBuilder.Messages;

/// <summary>
/// A JSON document that names its message, as in "@type": "/BalanceData", is checked against the message's schema and
/// stored in the binary form, which the game reads many times faster.
/// </summary>
internal static class MessageFile
{
    private static readonly TypeRegistry Messages = TypeRegistry.FromFiles(
        BalanceDataReflection.Descriptor, RemoteConfigReflection.Descriptor, ConfigReflection.Descriptor, QuestTreeReflection.Descriptor);

    private static readonly JsonParser Parser = new(JsonParser.Settings.Default.WithTypeRegistry(Messages));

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
            return Parser.Parse<Any>(text).Value;
        }
        catch (Exception exception) when (exception is IOException or InvalidOperationException)
        {
            throw new ContentException([new ContentError(source.Name, FindLine(text, exception.Message), exception.Message)]);
        }
    }

    /// <summary>The parser tells no line, but ends its complaint about a field with the field's name.</summary>
    private static int FindLine(string text, string message)
    {
        var field = text.IndexOf($"\"{message[(message.LastIndexOf(' ') + 1)..]}\"", StringComparison.Ordinal);
        return 1 + text.AsSpan(0, Math.Max(field, 0)).Count('\n');
    }
}
