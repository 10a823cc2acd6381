using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>
/// Hears of whatever happens and tells it to all who take events. It is there only where somebody does.
/// </summary>
public sealed class AnalyticsAssistant
{
    private readonly Container _services;
    private readonly ISaveStateProvider _saveStateProvider;

    /// <summary>What happened before the game was complete. An event tells of so much of it that some would be made out of turn.</summary>
    private readonly List<HeardEvent> _waiting;

    private CommonDataProvider? _commonData;

    public AnalyticsAssistant(
        Container services, List<IEventSource> sources, List<IAnalyticsAssistant> receivers, ISaveStateProvider saveStateProvider, IGameProgressData gameProgress,
        SignalBus signalBus, PreloaderAnalyticsAssistant? start = null)
    {
        _waiting = start?.Release() ?? [];
        (_services, _saveStateProvider, Receivers) = (services, saveStateProvider, receivers);
        // Whom it hears ends with it.
        sources.ForEach(source => source.Listen(signalBus, reading => Tell(new HeardEvent(reading))));
        gameProgress.PassedLevels.Skip(1).Subscribe(OnLevelAchieved);
    }

    /// <summary>Another pass, or other events, than were ever told of this player.</summary>
    public event Action? OnTweaksHashChanged;

    public List<IAnalyticsAssistant> Receivers { get; }

    /// <summary>Everything is there that an event tells of.</summary>
    public void Begin(CommonDataProvider commonData)
    {
        _commonData = commonData;
        _waiting.ForEach(heard => Tell(heard, isStart: true));
        _waiting.Clear();
    }

    private void OnLevelAchieved(int levels)
    {
        if (LevelAchieved.Milestones.Contains(levels))
            Tell(new HeardEvent(_ => new LevelAchieved { Levels = levels }));
    }

    /// <summary>Signals are fired in the middle of purchases and won levels, which a fault here must not touch.</summary>
    private void Tell(HeardEvent heard, bool isStart = false)
    {
        if (_commonData is null)
            _waiting.Add(heard);
        else
            Guarded.Run(() => Tell(heard.Reading(_services), heard.Time, _commonData, isStart));
    }

    private void Tell(EventData? data, DateTime time, CommonDataProvider commonData, bool isStart)
    {
        if (data is null)
            return;
        var tweaks = commonData.Tweaks;
        var hash = tweaks.GetHash();
        var common = commonData.GetCommonData(hash) with { EventTime = time, IsStart = isStart };
        if (!_saveStateProvider.AnalyticsSave.HasLoggedTweaksHash(hash))
        {
            Log(WithOwnGuid(common), new GameTweaksChanged(hash, tweaks.GoldenPass, tweaks.BpProgress, tweaks.Actions));
            _saveStateProvider.AnalyticsSave.AddLoggedTweaksHash(hash);
            OnTweaksHashChanged?.Invoke();
        }
        Log(common, data);
        if (data.Follower is { } follower)
            Log(WithOwnGuid(common), follower);
    }

    private void Log(CommonData common, EventData data) => Receivers.ForEach(receiver => Guarded.Run(() => receiver.Log(common, data)));

    private static CommonData WithOwnGuid(CommonData common) => common with { EventGuid = Guid.NewGuid() };
}

/// <summary>So many levels were won for the first time.</summary>
[Event("level_achieved", Attribution = true)]
public sealed record LevelAchieved : EventData
{
    public static IReadOnlyList<int> Milestones { get; } = [7, 12, 20, 26, 38, 48];

    public required int Levels { get; init; }

    public override string EventName => $"{base.EventName}_{Levels}";
}
