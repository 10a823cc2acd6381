/*
 * Runs callbacks so that an exception is logged and neither reaches the caller nor stops the
 * callbacks after it. Run guards a single action. The Tell overloads pack their arguments into one
 * value and share TellEach, which calls the subscribers of a multicast delegate one by one.
 */
namespace Engine.Injection;

public static class Guarded
{
    /// <summary>Logs an error of the action, so that the others of its kind still get their turn.</summary>
    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            // The caller gets no sign of the failure and carries on as after success.
            Log.Exception(exception);
        }
    }

    /// <summary>Tells all listeners, also behind one that fails.</summary>
    public static void Tell(Action? listeners) => TellEach(listeners, 0, static (listener, _) => listener());

    /// <inheritdoc cref="Tell(Action)"/>
    public static void Tell<T>(Action<T>? listeners, T news) => TellEach(listeners, news, static (listener, news) => listener(news));

    /// <inheritdoc cref="Tell(Action)"/>
    public static void Tell<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second) =>
        TellEach(listeners, (first, second), static (listener, news) => listener(news.first, news.second));

    /// <inheritdoc cref="Tell(Action)"/>
    public static void Tell<T1, T2, T3>(Action<T1, T2, T3>? listeners, T1 first, T2 second, T3 third) =>
        TellEach(listeners, (first, second, third), static (listener, news) => listener(news.first, news.second, news.third));

    /// <inheritdoc cref="Tell(Action)"/>
    public static void Tell<T1, T2, T3, T4>(Action<T1, T2, T3, T4>? listeners, T1 first, T2 second, T3 third, T4 fourth) =>
        TellEach(listeners, (first, second, third, fourth), static (listener, news) => listener(news.first, news.second, news.third, news.fourth));

    private static void TellEach<TListener, TNews>(TListener? listeners, TNews news, Action<TListener, TNews> tell) where TListener : Delegate
    {
        // Invoking the combined delegate directly would end at the first exception, so its
        // listeners are taken apart; null gives none. If the second of three throws, the third is
        // still told.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener, news);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}
