using Engine.UI;
using R3;

namespace Orvat.Framework.Utilities;

/// <summary>Lets labels show the latest value of a stream, until the answer is disposed.</summary>
public static class ReactiveExt
{
    public static IDisposable SubscribeToText(this Observable<string> source, Text text) =>
        source.Subscribe(value => text.Value = value);

    public static IDisposable SubscribeToText<T>(this Observable<T> source, Text text) =>
        source.Subscribe(value => text.Value = value?.ToString() ?? "");

    public static IDisposable SubscribeToText<T>(this Observable<T> source, Text text, Func<T, string> selector) =>
        source.Subscribe(value => text.Value = selector(value));
}
