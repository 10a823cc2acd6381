namespace Engine.Injection;

/// <summary>A value that a caller gives to an object under construction, beside what the container knows.</summary>
internal readonly record struct Argument(Type Type, object? Value)
{
    public static Argument Of<T>(T value) => new(typeof(T), value);

    public static Argument[] Of(object[] values) => Array.ConvertAll(values, value => new Argument(value.GetType(), value));

    public bool Fits(Type wanted) => Value is null ? wanted.IsAssignableFrom(Type) : wanted.IsInstanceOfType(Value);
}
