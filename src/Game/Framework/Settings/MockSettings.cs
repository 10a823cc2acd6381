namespace Orvat.Framework.Settings;

/// <summary>Answers new parts.</summary>
public sealed class MockSettings : ISettings, IModule
{
    public T? GetSettingsData<T>() => NewPart.OrNone<T>();
}
