namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Makes actions of all kinds that are bound.</summary>
public sealed class LiveOpsActionsFactory(List<LiveOpsActionKind> kinds)
{
    /// <summary>None for a kind that this version doesn't know.</summary>
    public BaseLiveOpsAction? Create(LiveOpsActionLaunchData launchData)
    {
        var type = launchData.ActionData.ActionType;
        if (kinds.Find(kind => kind.ActionType == type) is { } kind)
            return kind.Create(launchData);
        Log.Exception(new NotSupportedException($"#LiveOpsActionsFactory#Unable to Create LiveOpsAction because ActionType {type} is unknown"));
        return null;
    }
}

/// <param name="ActionType">As calendars and saves call it.</param>
public sealed record LiveOpsActionKind(string ActionType, Func<LiveOpsActionLaunchData, BaseLiveOpsAction> Create);
