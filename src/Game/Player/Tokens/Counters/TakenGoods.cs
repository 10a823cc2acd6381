using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>What a window gives flies to its counters when the player takes it. Whoever leaves the window some other way has it all the same.</summary>
public sealed class TakenGoods : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private Button _takeButton = null!;

    /// <summary>Where they set off.</summary>
    [Authored] private Transform _goods = null!;

    private IReadOnlyList<ITransaction> _transactions = [];

    public void SetData(IDataProvider? dataProvider) => _transactions = dataProvider?.GetData<IReadOnlyList<ITransaction>>() ?? [];

    protected override void OnWake()
    {
        base.OnWake();
        _takeButton.Clicked += () => CarryOut(new DataProvider(_goods));
    }

    protected override void OnDestroy() => CarryOut(null);

    private void CarryOut(IDataProvider? flight)
    {
        var transactions = _transactions;
        _transactions = [];
        foreach (var transaction in transactions)
            _tokens.CarryOut(transaction, flight);
    }
}
