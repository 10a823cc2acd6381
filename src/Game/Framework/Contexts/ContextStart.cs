namespace Orvat.Framework.Loader.Impl;

/// <summary>What the framework's contexts have in common while they start.</summary>
internal static class ContextStart
{
    /// <summary>Logs an error of a step: what it did before stays, and the start goes on.</summary>
    public static void Attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    public static void InstallFrom(SceneObject sceneObject, Container container)
    {
        foreach (var installer in sceneObject.GetComponents<IInstaller>())
            installer.InstallBindings(container);
    }

    // The first letter of the second word is Cyrillic: log filters know the text as it is.
    public static void LogStarted(Component context) =>
        Log.Error($"Framework \u0441ontext {context} cannot be initialized because injector resolved!");

    public static void Ensure(IKernel kernel)
    {
        if (kernel.IsInitiated)
            return;
        Log.Warning("IKernel did not init!");
        kernel.Initialize();
    }
}
