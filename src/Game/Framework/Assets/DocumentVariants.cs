using Newtonsoft.Json;

namespace Orvat.Framework.Assets;

/// <summary>Reads what a feature has in several variants, one of which is the player's.</summary>
public static class DocumentVariants
{
    public const string Default = "default";

    /// <inheritdoc cref="ReadVariant{TSource, T}"/>
    public static T? ReadVariant<T>(this IReadOnlyDictionary<string, DocumentReference<T>> documents, string variant, string reader) where T : class =>
        documents.ReadVariant(variant, reader, document => document.Read());

    /// <summary>The variant's, else the default one. What can't be had is logged in the name of its reader.</summary>
    public static T? ReadVariant<TSource, T>(this IReadOnlyDictionary<string, TSource> sources, string variant, string reader, Func<TSource, T?> read) where T : class
    {
        foreach (var name in new[] { variant, Default }.Distinct())
        {
            try
            {
                if (sources.TryGetValue(name, out var source) && read(source) is { } found)
                    return found;
            }
            catch (JsonException exception)
            {
                Log.Exception(new InvalidDataException($"#{reader}# Unable to parse balance config: {exception.Message}", exception));
            }
            Log.Exception(new InvalidDataException($"#{reader}# Can't get balance config: {name}"));
        }
        return null;
    }
}
