using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Stands at an object between the first and the last level that is won for its next look.</summary>
public sealed class HalfBuiltPart : FrameworkBehaviour<CityModule>, IAnimatedUpgradablePart
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private IQuests _quests = null!;
    [Inject] private QuestsDataProvider _questsData = null!;

    [Authored] private SceneObject _work = null!;

    private int _cityObjectId;

    public void Initialize(int cityObjectId) => _cityObjectId = cityObjectId;

    public void ShowState(int level) =>
        _work.SetActive(Container is not null && (IsBegun() || _cityModule.CityObjectsInUpgradeStage.Contains(_cityObjectId)));

    public void UpgradeToNextState() => _work.SetActive(false);

    public double GetUpgradeAnimationDuration() => 0;

    private bool IsBegun() => _quests.AvailableQuests.Select(_quests.GetQuestById).OfType<IQuest>()
        .SelectMany(quest => quest.GetAvailableGoals()).Any(goal => goal.CurrentStage > 0 && !goal.IsCompleted && Builds(goal));

    private bool Builds(IGoal goal) =>
        _questsData.GetQuestDataById(goal.ParentQuestId)?.Goals.GetValueOrDefault(goal.Id)?.Triggers
            .OfType<UpgradeCityObjectQuestTrigger>().Any(trigger => trigger.TransmittedId == _cityObjectId) == true;
}
