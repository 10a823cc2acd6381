using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Shows one goal on the interface of the level.</summary>
public class TargetCounter : ILiveContent, IAnimated
{
    [Authored] protected Text? counter = null;
    [Authored] public Transform? nodeTarget = null;
    [Authored] private ISoundData? _updateSound = null;
    [Authored] private ISoundData? _targetCompleteSound = null;

    /// <summary>The goal that is shown.</summary>
    public BaseLevelGoal? mode;

    public Sprite? GoalSprite { get; set; }

    public bool IsCompleted { get; set; }

    public void Complete() => throw new NotImplementedException();

    public IEnumerable<string> GetAnimationNames() => [ContentAnimator.UPDATE, ContentAnimator.COMPLETE];

    public void SetGoal(BaseLevelGoal goal) => mode = goal;

    public void Show() => SetCounterVisibility(true);

    public void ShowValue(int value) => throw new NotImplementedException();

    public virtual void PlayHintAnimation()
    {
    }

    public void DestroyInstanceCounter() => SceneObject.Destroy();

    public virtual void SetCounterVisibility(bool isVisible) => throw new NotImplementedException();

    public void PlayAnimation(string name) => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();
}
