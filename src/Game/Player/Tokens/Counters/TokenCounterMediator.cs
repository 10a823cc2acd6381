using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Tells the counters of one token what was carried out.</summary>
public sealed class TokenCounterMediator
{
    public event Action<int, IDataProvider?>? OnValueUpdated;

    /// <summary>Those of the counters that are there, the newest last.</summary>
    public List<Transform> Slots { get; } = [];

    public void UpdateValue(int value, IDataProvider? dataProvider)
    {
        if (OnValueUpdated is { } counters)
            counters(value, dataProvider);
        else
            dataProvider?.GetData<OnTransactionCompletedCallback>()?.Invoke();
    }
}
