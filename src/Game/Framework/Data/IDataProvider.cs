namespace Orvat.Framework;

/// <summary>A bag of values that its receiver picks by their types.</summary>
public interface IDataProvider
{
    object?[] Data { get; }

    /// <summary>The first value of that type, else the type's default.</summary>
    T? GetData<T>();
}
