/*
 * Combines three sources into one answer on the newer ad places: remote config, the flag in the
 * player's save, and a local override. ApplyUserSharedState feeds the saved flag from the server's
 * JSON, and IsEnabled reads it back later. The class holds no state of its own.
 */
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Decides who gets the newer places for ads. Any one reason is enough.</summary>
public static class AdPlacementsRollout
{
    public const string ForcedEnabled = "ad_placements_rollout_forced_enabled";

    private const string Tag = "#AdPlacementsRollout# - ";
    private const string StateField = "adrewards_620";

    /// <summary>
    /// The override counts by being there; its value is ignored, so storing a false-looking one
    /// still enables the rollout.
    /// </summary>
    public static bool IsEnabled(IAdPlacementsRolloutSave save, IFeatureToggleSave overrides, bool isEnabledByRemoteConfig) =>
        isEnabledByRemoteConfig || save.IsEnabled || overrides.TryGetValue(ForcedEnabled, out _);

    /// <summary>Keeps what the server says of this player, for the next start.</summary>
    public static void ApplyUserSharedState(string? userSharedStateJson, IAdPlacementsRolloutSave save)
    {
        // Expects a shape such as {"state":{"adrewards_620":1}}. Missing or unreadable input, or
        // an absent field, leaves the saved flag as it was and doesn't switch it off.
        if (string.IsNullOrWhiteSpace(userSharedStateJson) || !TryRead(userSharedStateJson, out var answer)
            || answer.Fields.GetValueOrDefault("state")?.StructValue?.Fields.GetValueOrDefault(StateField) is not { } value)
            return;
        // Only the numbers 0 and 1 pass. A 2, a true or a "1" in quotes is logged and changes
        // nothing.
        if (value is not { KindCase: Value.KindOneofCase.NumberValue, NumberValue: 0 or 1 })
        {
            Log.Info($"{Tag}поле \"{StateField}\" должно быть 1 или 0, пришло: {JsonFormatter.Default.Format(value)}");
            return;
        }
        var isEnabled = value.NumberValue == 1;
        // An unchanged answer neither touches the save nor repeats the log line.
        if (save.IsEnabled == isEnabled)
            return;
        Log.Info($"{Tag}{StateField} = {value.NumberValue}: ad placements rollout {(isEnabled ? "enabled" : "disabled")}");
        save.IsEnabled = isEnabled;
    }

    private static bool TryRead(string json, out Struct answer)
    {
        try
        {
            answer = JsonParser.Default.Parse<Struct>(json);
            return true;
        }
        catch (Exception exception) when (exception is InvalidProtocolBufferException or InvalidJsonException)
        {
            Log.Info($"{Tag}не удалось разобрать ответ USS: {exception.Message}");
            answer = new Struct();
            return false;
        }
    }
}
