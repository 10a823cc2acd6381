/*
 * Shows or hides the button that offers a life for an ad, following the state of
 * LivesForAdsViewPointPresenter. OnStart binds visibility and the button to the presenter and asks
 * it to look again when lives change. A click runs Request, which waits for the ad and then
 * settles the shop view, if SetData was given one.
 */
using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.HotOffers;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Where the offer of a life stands. Others know it by these names.</summary>
public enum AnimTarget
{
    None = -1,
    dlg_level_start = 1,
    lives = 2,
}

/// <summary>Offers a life for a look at the notice board, while the player has none.</summary>
public sealed class LivesForStartUIComponent : FrameworkBehaviour<ITokens>, IDataConsumer
{
    private const string ANALYTICS_TAG = "extra_lives";

    [Inject] private ITokens _tokens = null!;
    [Inject(Optional = true)] private LivesForAdsViewPointPresenter? _presenter = null;

    [Authored] private Button _button = null!;
    [Authored] private AnimTarget _target = AnimTarget.None;

    private IPurchasableByCrystalsView? _shop;

    public event Action? OnAdsRequested;

    public bool IsAdsProposalVisibleForLevelStart => _target == AnimTarget.dlg_level_start && SceneObject.IsActive;

    /// <summary>In a shop, which has nothing more to sell afterwards.</summary>
    public void SetData(IDataProvider? dataProvider) => _shop = dataProvider?.GetData<IPurchasableByCrystalsView>();

    protected override void OnStart()
    {
        // The presenter is an optional injection. Where none is registered the offer hides itself
        // and nothing is subscribed.
        if (_presenter is not { } presenter)
        {
            SceneObject.SetActive(false);
            return;
        }
        _button.Clicked += () => Request(presenter).Forget();
        presenter.UpdateState();
        presenter.IsActive.CombineLatest(presenter.IsPermitted, (isActive, isPermitted) => isActive && isPermitted).Subscribe(isOffered => SceneObject.SetActive(isOffered)).AddTo(this);
        presenter.IsInteractive.Subscribe(isInteractive => _button.Interactable = isInteractive).AddTo(this);
        // Skip(1) drops the value each subscription starts with, as UpdateState has just run.
        // Changes that come while the presenter isn't interactive are passed over.
        foreach (var token in new[] { TokenId.Life, TokenId.LivesUnlimited })
            _tokens.GetTokenById((int)token)!.Amount.Skip(1).Where(_ => presenter.IsInteractive.CurrentValue).Subscribe(_ => presenter.UpdateState()).AddTo(this);
    }

    private async Task Request(LivesForAdsViewPointPresenter presenter)
    {
        OnAdsRequested?.Invoke();
        // The name of the enum member goes into the analytics context, so renaming one changes
        // what is reported.
        await presenter.AdViewRequest(DestroyToken, new AdViewAnalyticsContext(Guid.NewGuid(), ANALYTICS_TAG, $"{_target}"));
        // The balance decides, not the outcome of the request: without a life the shop stays
        // unresolved.
        if (_tokens.IsTokenExistAndPositiveAmount((int)TokenId.Life))
            _shop?.TrySetViewResolvePromiseResult();
    }
}
