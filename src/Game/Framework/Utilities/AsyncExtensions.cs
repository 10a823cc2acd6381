using R3;

namespace Orvat.Framework.Utilities;

public static class AsyncExtensions
{
    /// <summary>Until the value satisfies the condition, at once if it does already.</summary>
    public static Task<T> WaitUntil<T>(this ReadOnlyReactiveProperty<T> reactiveProperty, Func<T, bool> predicate) =>
        reactiveProperty.FirstAsync(predicate);
}
