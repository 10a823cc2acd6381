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
            Log.Exception(exception);
        }
    }

    /// <summary>Tells all listeners, also behind one that fails.</summary>
    public static void Tell<T>(Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run(() => listener(news));
    }
}
