namespace Engine.Injection;

internal static class Guarded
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
}
