/*
 * Fits bubble hints to the streak by stepping in just before they show. One asks the module and
 * stays silent once the streak is active. The other is given a stage from outside, and has its
 * component pick the container for that stage before the bubble opens.
 */
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>Says how the streak begins, to those for whom it has not begun.</summary>
public sealed class LokedWinStreakBubbleHint : BubbleHint
{
    [Inject] private WinStreakModule _winStreak = null!;

    protected override void ShowBubbleHint()
    {
        if (!_winStreak.IsActive)
            base.ShowBubbleHint();
    }
}

/// <summary>Says what a stage brings.</summary>
public sealed class WinStreakRewardBubbleHint : BubbleHint
{
    /// <summary>
    /// Stays null if the hint is given a component of another type; the bubble then opens without
    /// choosing a container.
    /// </summary>
    private WinStreakRewardBubbleHintComponent? _component;

    public int Stage { get; set; }

    protected override void InitBubbleHintComponent(BubbleHintComponent component, IDataProvider? dataProvider, bool isShowSingleReward) =>
        _component = component as WinStreakRewardBubbleHintComponent;

    protected override void ShowBubbleHint()
    {
        // Comes before the base call, so that the bubble opens with the right container.
        _component?.Init(Stage);
        base.ShowBubbleHint();
    }
}

public sealed class WinStreakRewardBubbleHintComponent : BubbleHintComponent
{
    [Authored] private List<ContainerByWinStreakStage> _containersByWinStreakStages = [];

    /// <summary>
    /// A stage without an entry leaves all containers hidden.
    /// </summary>
    public void Init(int stage) => _containersByWinStreakStages.ForEach(entry => entry.Container.SetActive(entry.Stage == stage, "another stage is explained"));

    public sealed record ContainerByWinStreakStage
    {
        public int Stage { get; init; }

        public SceneObject Container { get; init; } = null!;
    }
}
