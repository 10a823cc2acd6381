using Engine.Animation;
using Engine.Reactive;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Shows the next steps of a chain. What was taken makes room, and the others move up.</summary>
public sealed class ChainOfferWindow : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    private readonly List<ChainOfferPackage> _packages = [];

    [Inject] private InAppPurchasesModule _purchases = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _item = null!;
    [Authored] private SceneObject _itemContainer = null!;

    /// <summary>Places in the container, in the order in which the chain leads through them.</summary>
    [Authored] private List<RectTransform> _cells = [];
    [Authored] private TimerCounter _timerCounter = null!;
    [Authored] private float _shiftDuration = 0.4f;
    [Authored] private Ease _shiftEase = Ease.OutQuad;

    private CompositeAnimatedWindowWithHideBlocker _window = null!;
    private IDataProvider _data = null!;
    private ChainAction _action = null!;
    private bool _isMoving;

    public void SetData(IDataProvider? dataProvider)
    {
        _data = dataProvider!;
        _action = _data.GetData<ChainAction>()!;
        _timerCounter.Init(_action.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnStart()
    {
        _window = SceneObject.RequireComponent<CompositeAnimatedWindowWithHideBlocker>();
        var first = _action.NextStep;
        for (var cell = 0; cell < _cells.Count && _action.HasStep(first + cell); cell++)
            Add(first + cell);
        _action.OnPurchaseComplete += OnStepTaken;
        this.Watch(_ => _action.IsFinished && !_isMoving && !_purchases.IsInProgress && !_purchases.IsPurchaseRewardUiBlocking).Where(isOver => isOver)
            .Subscribe(_ => _window.Hide()).AddTo(this);
    }

    protected override void OnDestroy() => _action.OnPurchaseComplete -= OnStepTaken;

    private void OnStepTaken()
    {
        if (!_isMoving)
            MoveUpAsync().Quietly().Forget();
    }

    private async ValueTask MoveUpAsync()
    {
        _isMoving = true;
        // What was bought is shown first.
        await Wait.NextUpdate();
        await Wait.Until(() => !_purchases.IsPurchaseRewardUiBlocking, DestroyToken);
        while (_packages.Count > 0 && _action.GetState(_packages[0].Step) == OfferBundleState.Bought)
        {
            var taken = _packages[0];
            _packages.RemoveAt(0);
            // A hasty click must not close the window under a chest that opens.
            _window.IsHideBlocked = true;
            await taken.LeaveAsync(DestroyToken);
            _window.IsHideBlocked = false;
            taken.SceneObject.Destroy();
            for (var cell = 0; cell < _packages.Count; cell++)
                Glide(_packages[cell].SceneObject.RequireComponent<RectTransform>(), _cells[cell].AnchoredPosition);
            if (_packages.Count > 0 && _action.HasStep(_packages[^1].Step + 1))
                Add(_packages[^1].Step + 1).Appear();
            await Wait.Seconds(_shiftDuration, cancellation: DestroyToken);
            _packages.ForEach(package => package.UpdateVisual());
        }
        _isMoving = false;
    }

    private ChainOfferPackage Add(int step)
    {
        var package = _instantiator.Create(_item, _itemContainer).RequireComponent<ChainOfferPackage>();
        package.SceneObject.RequireComponent<RectTransform>().AnchoredPosition = _cells[_packages.Count].AnchoredPosition;
        package.Init(_data, _action, step);
        _packages.Add(package);
        return package;
    }

    private void Glide(RectTransform package, Vector2 place)
    {
        Play(() => package.AnchoredPosition.X, x => package.AnchoredPosition = package.AnchoredPosition with { X = x }, place.X);
        Play(() => package.AnchoredPosition.Y, y => package.AnchoredPosition = package.AnchoredPosition with { Y = y }, place.Y);

        void Play(Func<float> get, Action<float> set, float end) => new FloatTween(get, set, end, _shiftDuration) { Target = package, Ease = _shiftEase }.Play();
    }
}

/// <summary>Calls the player to a gift.</summary>
public sealed class ChainOfferNotifier : LiveOpsActionsNotifier
{
    protected override bool IsDefaultNotification(out int amount)
    {
        amount = Action is ChainAction { IsGiftNext: true } ? 1 : 0;
        return amount > 0;
    }
}
