using System.Reflection;

namespace Orvat.Framework;

/// <summary>Finds the parts of a document by their types, so that nobody keeps a list of them. Its schema says what there is.</summary>
/// <typeparam name="TPart">What marks a part.</typeparam>
public static class DocumentParts<TDocument, TPart> where TPart : class
{
    public static IReadOnlyList<PropertyInfo> All { get; } =
        [.. typeof(TDocument).GetProperties().Where(property => property.PropertyType.IsAssignableTo(typeof(TPart)))];

    /// <summary>None if there is no part of that class, or with that interface.</summary>
    public static TPart? Find(TDocument document, Type type) =>
        (TPart?)All.FirstOrDefault(property => property.PropertyType.IsAssignableTo(type))?.GetValue(document);
}
