namespace Engine.Injection;

/// <summary>Whoever asks for a <see cref="Lazy{T}"/> of a contract gets its service when they first look at it.</summary>
internal static class LazyService
{
    /// <summary>None for a type that is no lazy service, or for a service that nobody bound.</summary>
    public static object? TryMake(Type type, Container container) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Lazy<>) && container.HasBinding(type.GetGenericArguments()[0])
            ? Activator.CreateInstance(typeof(Late<>).MakeGenericType(type.GetGenericArguments()), container)
            : null;

    private sealed class Late<T>(Container container) : Lazy<T>(container.Resolve<T>, isThreadSafe: false);
}
