/*
 * Keeps an ad feature inactive until the player reaches the stage that the cohort's balance asks
 * for, then prepares its condition and turns IsActive on.
 */
using Orvat.DeveVudodad.LevelsChart;
using R3;

namespace Orvat.DeveVudodad.Ads;

/// <inheritdoc cref="IAdFeature"/>
public abstract class AdFeature<T>(ILevelsChart levelsChart, CohortBalanceLoader<T> balances, IViewPointCondition condition) : IAdFeature where T : AdBalance
{
    private readonly ReactiveProperty<bool> _isActive = new();
    private IDisposable? _awaitedLevel;

    public ReadOnlyReactiveProperty<bool> IsActive => _isActive;

    protected T? Balance { get; private set; }

    public IReadOnlyList<IViewPointCondition> GetConditions() => [condition];

    public void Initialize(string cohortId)
    {
        // Drops an earlier wait first, so that a change of cohort can't leave two subscriptions
        // that both activate the feature.
        Cancel();
        Balance = balances.GetBalance(cohortId);
        _awaitedLevel = levelsChart.MainGameStage.Where(stage => stage >= Balance.StartedLevel).Take(1).Subscribe(_ =>
        {
            // The condition is set up before IsActive changes, so whoever reacts to the change
            // finds it ready.
            condition.Init(cohortId);
            _isActive.Value = true;
        });
    }

    public void Cancel()
    {
        _awaitedLevel?.Dispose();
        _isActive.Value = false;
    }

    public abstract IAdReward? GetReward();
}
