using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;
using R3;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Shows the free pack behind its lock, which the other one opens.</summary>
public sealed class OnePlusOneWindow : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>Until the first pack is bought.</summary>
    [Authored] private List<SceneObject> _paidRoot = [];
    [Authored] private List<SceneObject> _lockedRoot = [];

    /// <summary>From then on.</summary>
    [Authored] private List<SceneObject> _unlockedRoot = [];
    [Authored] private Button _freeButton = null!;
    [Authored] private Transform _freeTokens = null!;
    [Authored] private SceneObject _tokenItemTemplate = null!;

    private OnePlusOneAction _action = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        _action = dataProvider!.GetData<OnePlusOneAction>()!;
        TokenItems.Create(_action.FreePack?.GetTokensAmounts() ?? [], _tokenItemTemplate, _freeTokens, _instantiator);
    }

    protected override void OnStart()
    {
        _freeButton.Clicked += CollectFreePack;
        this.Watch(_ => (_action.IsPaidBought, _action.IsFreeCollected)).Subscribe(state =>
        {
            _paidRoot.Concat(_lockedRoot).ToList().ForEach(part => part.SetActive(!state.IsPaidBought));
            _unlockedRoot.ForEach(part => part.SetActive(state.IsPaidBought));
            _freeButton.Interactable = !state.IsFreeCollected;
        }).AddTo(this);
    }

    protected override void OnDestroy() => _freeButton.Clicked -= CollectFreePack;

    private void CollectFreePack() => _action.CollectFreePackAsync(isSilent: false).Forget();
}
