using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.SaveSync.Impl;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Keeps in the save what the server says of this player, also when the start takes over another copy of it.</summary>
public abstract class UserSharedStateReceiver(IUserSharedStateProvider provider, ISaveStateProvider saves) : ISyncAction, IInitializable, IDisposable
{
    private string? _json;

    public void Initialize() => provider.Received += OnReceived;

    public void Dispose() => provider.Received -= OnReceived;

    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave)
    {
        if (!isUsedLocalSave && _json is not null)
            Apply(_json, remoteState);
    }

    protected abstract void Apply(string json, SaveState save);

    private void OnReceived(string json) => Apply(_json = json, saves.GetSave());
}

/// <summary>For the statistics: as text.</summary>
public sealed class UssStateAnalyticsReceiver(IUserSharedStateProvider provider, ISaveStateProvider saves) : UserSharedStateReceiver(provider, saves)
{
    /// <summary>False where the text holds no state.</summary>
    public static bool TryGetStateJson(string? text, out string state)
    {
        state = "";
        if (string.IsNullOrWhiteSpace(text))
            return false;
        try
        {
            if (Struct.Parser.ParseJson(text).Fields.GetValueOrDefault("state")?.StructValue is not { } found)
                return false;
            state = JsonFormatter.Default.Format(found);
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidOperationException)
        {
            Log.Info($"#UssStateAnalyticsReceiver# - не удалось разобрать ответ USS: {exception.Message}");
            return false;
        }
    }

    protected override void Apply(string json, SaveState save)
    {
        if (TryGetStateJson(json, out var state))
            save.Analytics.LastUssState = state;
    }
}

/// <summary>Whether this player gets the newer places for ads.</summary>
public sealed class AdPlacementsRolloutUssReceiver(IUserSharedStateProvider provider, ISaveStateProvider saves) : UserSharedStateReceiver(provider, saves)
{
    protected override void Apply(string json, SaveState save) => AdPlacementsRollout.ApplyUserSharedState(json, save.AdPlacementsRolloutSave);
}
