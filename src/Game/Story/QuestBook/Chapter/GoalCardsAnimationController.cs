using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Brings the goals' cards in one after the other, and lets those go that are done.</summary>
public sealed class GoalCardsAnimationController : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _soundPlayer = null!;

    [Authored] private ISoundData? _flyStarSound = null;
    [Authored] private ISoundData? _flyGoalSound = null;
    [Authored] private List<GoalCardAnimation> _goalCardAnimationList = [];

    /// <summary>Seconds more for each card that lies above: all times are seconds.</summary>
    [Authored] private float _coefficientFly = 0.15f;
    [Authored] private float _starFlyDuration = 0.2f;

    /// <summary>For how long the star still flies when its light is seen already.</summary>
    [Authored] private float _delayStarEffectBeforeStarFlied = 0.07f;
    [Authored] private float _goalFlyDuration = 0.15f;
    [Authored] private float _delayBeforeGoalEffect = 0.09f;
    [Authored] private float _delayBeforeHideContainer = 0.4f;
    [Authored] private float _delayBetweenShowGoal = 0.1f;

    private readonly CancellationTokenSource _cts = new();

    /// <summary>Ends when the last card is on its way.</summary>
    public async Task ShowGoalsAsync(int goalsCount)
    {
        var cards = _goalCardAnimationList.Take(goalsCount).ToList();
        cards.ForEach(card => card.HideInstant());
        foreach (var (i, card) in cards.Index())
        {
            if (i > 0)
                await Wait.Seconds(_delayBetweenShowGoal, cancellation: _cts.Token);
            card.Show(_cts.Token).Forget();
        }
    }

    public async Task HideGoalAsync(int index)
    {
        if (_flyGoalSound is not null)
            _soundPlayer.PlaySound(_flyGoalSound);
        await _goalCardAnimationList[index].Hide(GetGoalStarFlyDuration(index, false), _delayBeforeGoalEffect, _delayBeforeHideContainer, _cts.Token);
    }

    /// <summary>Brings a card the star of a won level.</summary>
    public async Task GoalStarFlyAsync(int index, CancellationToken cancellation)
    {
        if (_flyStarSound is not null)
            _soundPlayer.PlaySound(_flyStarSound);
        var duration = _starFlyDuration + _coefficientFly * index;
        await _goalCardAnimationList[index].StartStarFly(duration, duration - _delayStarEffectBeforeStarFlied, cancellation);
    }

    /// <summary>How long the picture of a completed goal is on its way.</summary>
    public float GetGoalStarFlyDuration(int index, bool withDelay) => _coefficientFly * index + _goalFlyDuration + (withDelay ? _delayBeforeGoalEffect : 0);

    public void DisableGoalStarButton(int index) => _goalCardAnimationList[index].DisableStarButton();

    protected override void OnDestroy() => _cts.Cancel();
}
