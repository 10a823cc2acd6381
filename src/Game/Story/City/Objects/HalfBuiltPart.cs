using Engine.Animation;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Stands at an object between the first and the last level that is won for its next look.</summary>
public sealed class HalfBuiltPart : FrameworkBehaviour<CityModule>, IAnimatedUpgradablePart
{
    private const float FallSeconds = 0.3f;

    [Inject] private CityModule _cityModule = null!;
    [Inject] private IQuests _quests = null!;
    [Inject] private QuestsDataProvider _questsData = null!;

    [Authored] private SceneObject _work = null!;

    /// <summary>For what belongs to a later look: there is nothing of it before.</summary>
    [Authored] private int _firstLevel = 0;

    private int _cityObjectId;
    private Tween? _fall;

    public void Initialize(int cityObjectId) => _cityObjectId = cityObjectId;

    public void ShowState(int level)
    {
        _fall?.Complete();
        _work.SetActive(Container is not null && level >= _firstLevel && (IsBegun() || _cityModule.CityObjectsInUpgradeStage.Contains(_cityObjectId)));
    }

    /// <summary>It is taken down while the scaffolding goes up.</summary>
    public void UpgradeToNextState()
    {
        _fall?.Complete();
        if (!_work.IsActive)
            return;
        var size = _work.Transform.LocalScale;
        _fall = _work.Transform.ScaleTo(size with { Y = 0 }, FallSeconds).With(Ease.InBack);
        _fall.Completed += () =>
        {
            _work.SetActive(false);
            _work.Transform.LocalScale = size;
        };
        _fall.Play();
    }

    public double GetUpgradeAnimationDuration() => 0;

    private bool IsBegun() => _quests.AvailableQuests.Select(_quests.GetQuestById).OfType<IQuest>()
        .SelectMany(quest => quest.GetAvailableGoals()).Any(goal => goal.CurrentStage > 0 && !goal.IsCompleted && Builds(goal));

    private bool Builds(IGoal goal) =>
        _questsData.GetQuestDataById(goal.ParentQuestId)?.Goals.GetValueOrDefault(goal.Id)?.Triggers
            .OfType<UpgradeCityObjectQuestTrigger>().Any(trigger => trigger.TransmittedId == _cityObjectId) == true;
}
