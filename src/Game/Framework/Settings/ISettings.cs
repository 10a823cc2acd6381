namespace Orvat.Framework.Settings;

public interface ISettings
{
    T? GetSettingsData<T>();
}
