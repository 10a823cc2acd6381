using Engine.Reactive;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>What a window has shown flies to its counters as the window goes, by whichever button.</summary>
public sealed class TakenGoods : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;

    /// <summary>Holds their pictures.</summary>
    [Authored] private Transform _goods = null!;

    private IReadOnlyList<ITransaction> _uncounted = [];

    public void SetData(IDataProvider? dataProvider) => _uncounted = dataProvider?.GetData<IReadOnlyList<ITransaction>>() ?? [];

    protected override void OnWake()
    {
        base.OnWake();
        // Each view hides once before it is first shown.
        SceneObject.RequireComponent<IViewStateHolder>().State
            .SkipWhile(state => state != ViewState.Showing).Where(state => state == ViewState.Hiding).Subscribe(_ => _tokens.Count(_uncounted, _goods)).AddTo(this);
    }
}
