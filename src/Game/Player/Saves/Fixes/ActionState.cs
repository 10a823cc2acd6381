using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>
/// Changes single values of what the running actions remember, without knowing the rest. A text that cannot be read stays as it is.
/// </summary>
internal static class ActionState
{
    private static readonly JsonSerializerSettings AsWritten = new() { DateParseHandling = DateParseHandling.None };

    public static void ChangeLaunchedActions(this LiveOpsActionsSave save, Action<LiveOpsActionLaunchData> change)
    {
        var actions = save.GetLaunchedActionsSaveData();
        actions.ForEach(change);
        save.ResetLaunchedActionsSaveData(actions);
    }

    public static string Change(string json, Action<JObject> change)
    {
        if (!TryRead(json, out var state))
            return json;
        change(state);
        return state.ToString(Formatting.None);
    }

    public static bool TryRead(string json, [NotNullWhen(true)] out JObject? state)
    {
        try
        {
            state = JsonConvert.DeserializeObject<JObject>(json, AsWritten);
        }
        catch (JsonException exception)
        {
            Log.Error($"#FixSaveState# An action's state cannot be read: {exception.Message}");
            state = null;
        }
        return state is not null;
    }

    public static bool IsTrue(this JObject state, string field) => state[field] is JValue { Value: true };
}
