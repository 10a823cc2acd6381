using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Whether the level has something to teach.</summary>
public abstract class LessonConditionTask : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    [Inject]
    protected CurrentMechanicTutorial CurrentTutorial { get; private set; } = null!;

    [Inject]
    protected Slots Slots { get; private set; } = null!;

    protected HashSet<ItemColor> FindWantedColors() =>
    [
        .. _sessionInfoModule.CurrentSessionInfo!.GetGoals.OfType<ColorCollectionGoal>().SelectMany(goal => goal.ColorTarget.Keys),
        .. ILiveContent.GetAll<Curtain>().Select(curtain => curtain.TargetColor),
    ];
}

/// <summary>There is something new in the level.</summary>
public sealed class HasLesson : LessonConditionTask
{
    protected override bool OnCheck() => CurrentTutorial.Find() is not null;
}

/// <summary>The level's lesson only proposes its move.</summary>
public sealed class IsMoveFree : LessonConditionTask
{
    protected override bool OnCheck() => CurrentTutorial.Find() is { IsMoveFree: true };
}

/// <summary>The player was faster than the level's lesson.</summary>
public sealed class IsLessonUnread : LessonConditionTask
{
    protected override bool OnCheck() => CurrentTutorial.IsUnread;
}
