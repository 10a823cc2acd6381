using Engine.UI;
using Orvat.DeveVudodad.Merge.Impl;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The parcels that are left. Those that Barbara pays fly from her mouth, and count when they have landed.</summary>
public sealed class MergeTokenCounter : TokenCounter
{
    /// <summary>She swallows first.</summary>
    private const float SecondsUntilPaid = 0.4f;

    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Transform _payer = null!;
    [Authored] private MergeFlyToCounterObject _flyToCounterObjectTemplate = null!;
    [Authored] private SceneObject _flyObjectContainer = null!;
    [Authored] private ITweenSequenceData _notificationUpdateTween = null!;
    [Authored] private ISoundData? _soundData = null;

    private int _flying;

    protected override int ShownAmount => base.ShownAmount - _flying;

    protected override void OnCounterMediatorValueUpdated(int value, IDataProvider? dataProvider)
    {
        var isBarbaras = dataProvider?.GetData<MergeTokensFromTrashMarker>() is not null;
        // What she takes back at once may not have landed yet.
        if (isBarbaras)
            _flying = Math.Max(_flying + value, 0);
        if (isBarbaras && value > 0)
        {
            FlyAsync(value).Quietly().Forget();
            return;
        }
        base.OnCounterMediatorValueUpdated(value, dataProvider);
        ShowChange();
    }

    private async ValueTask FlyAsync(int amount)
    {
        await Wait.Seconds(SecondsUntilPaid, cancellation: DestroyToken);
        _sound.PlaySound(_soundData);
        var flying = _instantiator.Create(_flyToCounterObjectTemplate, _flyObjectContainer);
        await flying.FlyAsync(amount, _payer.Position, Transform.Position, DestroyToken);
        flying.OrNone()?.SceneObject.Destroy();
        DestroyToken.ThrowIfCancellationRequested();
        _flying = Math.Max(_flying - amount, 0);
        SetVisualAmount(ShownAmount);
        ShowChange();
    }

    private void ShowChange() => _notificationUpdateTween.CreateTweenSequence(Transform).Play(0);
}

/// <summary>Parcels on their way, and how many.</summary>
public sealed class MergeFlyToCounterObject : Component
{
    [Authored] private Text _hintAddText = null!;
    [Authored] private ITweenSequenceData _moveTokensTween = null!;

    public ValueTask FlyAsync(int amount, Vector3 from, Vector3 to, CancellationToken cancellation)
    {
        _hintAddText.Value = $"+{amount}";
        return _moveTokensTween.FlyAsync(Transform, from, to, cancellation);
    }
}
