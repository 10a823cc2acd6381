using System.Diagnostics.CodeAnalysis;
using Orvat.Framework.Assets;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

public sealed class PushNotificationsResourcesProvider : DataAsset
{
    [Authored] private DocumentReference<PushNotificationsConfig> _config = new();
    [Authored] private AssetReference<PushNotificationsPermissionSettings> _permissionSettings = new();

    public DocumentReference<PushNotificationsConfig> Config => _config;

    public AssetReference<PushNotificationsPermissionSettings> PermissionSettings => _permissionSettings;
}

/// <summary>Reads the configuration when the first reminder is planned, and says what each tells in the player's language.</summary>
public sealed class PushNotificationsDefinitionProvider(
    PushNotificationsResourcesProvider resourcesProvider, ISaveStateProvider saveStateProvider, ILocalization localization)
{
    public PushNotificationsConfig Config => field ??= resourcesProvider.Config.Read()!;

    public bool TryGet(PushType type, [NotNullWhen(true)] out PushDefinition? definition) =>
        (definition = Config.Pushes.FirstOrDefault(candidate => candidate.Type == type)) is not null;

    public string GetHeader(PushDefinition definition) => localization.GetText(definition.Header);

    public string GetNextText(PushDefinition definition)
    {
        var save = saveStateProvider.GetSave().PushNotificationsSave;
        var index = save.GetNextTextIndex((int)definition.Type);
        if (definition.Text.Count > 0)
            save.SetNextTextIndex((int)definition.Type, (index + 1) % definition.Text.Count);
        return localization.GetText(definition.GetText(index));
    }
}
