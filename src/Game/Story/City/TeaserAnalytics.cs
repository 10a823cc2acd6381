using Engine.UI;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Somebody reads what lies behind the mist.</summary>
public sealed record OnDlgTeaserSignal(string Type, string HintId, string From);

/// <summary>Somebody wants to go on, and the next chapter has its day.</summary>
public sealed record OnDlgTeaserChapterSignal(string Type, string From);

/// <summary>Reports which area its window tells of.</summary>
public sealed class DlgTeaserAnalyticsComponent : FrameworkBehaviour<SignalBus>, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<AreaViewData>() is not { } area)
            return;
        var place = $"{NameOf(area.AreaId)}_{NameOf(area.ChapterId)}";
        _signalBus.Fire(new OnDlgTeaserSignal(place, area.AreaTextHint, place));
    }

    private static string NameOf<T>(T id) where T : struct, Enum => Enum.IsDefined(id) ? id.ToString() : "none";
}

public enum DlgTeaserChapterAnalyticsFrom
{
    CityMapLockedPlay = 0,
    QuestBookLockedPlay = 1,
}

/// <summary>Reports a tap on what waits for the next chapter.</summary>
public sealed class DlgTeaserChapterAnalyticsComponent : FrameworkBehaviour<SignalBus>, IPointerClick
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IChapterController _chapterController = null!;
    [Inject] private IQuestsTimersDataProvider _timersDataProvider = null!;

    [Authored] private DlgTeaserChapterAnalyticsFrom _from = default;

    /// <summary>Without one the object itself is tapped.</summary>
    [Authored] private Button? _clickButton = null;

    public void OnPointerClick(PointerEvent what)
    {
        if (_clickButton is null)
            FireSignal();
    }

    protected override void OnStart()
    {
        if (_clickButton is not null)
            _clickButton.Clicked += FireSignal;
    }

    private void FireSignal()
    {
        if (_timersDataProvider.TryGetWaitingQuestTimer(out var questId, out _))
            _signalBus.Fire(new OnDlgTeaserChapterSignal(
                $"weekly_city_chapter_{_chapterController.GetChapterNumberByQuestId(questId)}",
                _from == DlgTeaserChapterAnalyticsFrom.CityMapLockedPlay ? "city_map_locked_play" : "quest_book_locked_play"));
    }
}
