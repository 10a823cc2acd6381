using System.Globalization;
using Orvat.HollinOfUsko.Settlement;
using R3;

namespace Orvat.HollinOfUsko.Perks.Impl;

public interface ISettlementLevelRequirementData : IPerkRequirementData
{
    int RequiredLevel { get; }
}

public sealed class SettlementLevelRequirementData : ISettlementLevelRequirementData
{
    public enum Type
    {
        EqualOrGreater = 0,
        Equal = 1,
        EqualOrLess = 2,
        Greater = 3,
        Less = 4,
    }

    /// <summary>So many levels are completed.</summary>
    [Authored]
    public int RequiredLevel { get; private set; }

    [Authored]
    public Type CheckType { get; private set; }
}

/// <summary>Waits for the settlement to grow.</summary>
public sealed class SettlementLevelRequirement(ISettlement settlement, SettlementLevelRequirementData data) : IPerkRequirement
{
    private readonly ReactiveProperty<bool> _canComplete = new(false);

    public ReadOnlyReactiveProperty<bool> CanComplete => _canComplete;

    public int RequiredLevel => data.RequiredLevel;

    private bool IsMet => data.CheckType switch
    {
        SettlementLevelRequirementData.Type.EqualOrGreater => settlement.CurrentSettlementLevel >= data.RequiredLevel,
        SettlementLevelRequirementData.Type.Equal => settlement.CurrentSettlementLevel == data.RequiredLevel,
        SettlementLevelRequirementData.Type.EqualOrLess => settlement.CurrentSettlementLevel <= data.RequiredLevel,
        SettlementLevelRequirementData.Type.Greater => settlement.CurrentSettlementLevel > data.RequiredLevel,
        SettlementLevelRequirementData.Type.Less => settlement.CurrentSettlementLevel < data.RequiredLevel,
        _ => throw new ArgumentOutOfRangeException(nameof(data.CheckType), data.CheckType, "There is no such comparison."),
    };

    public void Initialize()
    {
        if (IsMet)
            _canComplete.Value = true;
        else
            settlement.OnSettlementLevelComplete += OnSettlementLevelComplete;
    }

    public RequirementViewData GetRequirementViewData() => new(data.RequiredLevel);

    public void Complete(string metaData) => Dispose();

    public void Dispose()
    {
        settlement.OnSettlementLevelComplete -= OnSettlementLevelComplete;
        _canComplete.Dispose();
    }

    private void OnSettlementLevelComplete(int level)
    {
        if (!IsMet)
            return;
        // Those who hear of it may complete it at once.
        _canComplete.OnNext(true);
        Complete(string.Create(CultureInfo.InvariantCulture, $"settlement_{level}"));
    }
}
