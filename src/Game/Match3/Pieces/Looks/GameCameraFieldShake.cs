using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.Framework.InputModule;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shakes its object when something heavy goes off. Shakes that overlap become one longer shake.</summary>
public abstract class GameCameraFieldShake : Component
{
    private const HitReason SilentReasons = HitReason.BonusActivationByRemoveColorBomb | HitReason.AbsoluteExplosion;

    [Inject] private Match3SceneSubmodule _m3SceneSubmodule = null!;
    [Inject] private IInput _inputModule = null!;
    [Authored] private List<DestroyingShakeTweenData> _shakingDestroyingContent = [];
    [Authored] private ITweenSequenceData? _shakeTween = null;

    /// <summary>How many seconds one cause keeps the shake going.</summary>
    [Authored] private float _shakeDuration = 0;

    private bool _isSubscribed;
    private ITweenSequence? _playedTween;
    private double _shakeEndTime;

    private static double Now => GameTime.Scaled.Now;

    public void PlayShake()
    {
        _shakeEndTime = Now + _shakeDuration;
        // A shake that began while another has the camera off its place would leave it there.
        if (_playedTween is null)
            PlayTween();
    }

    protected abstract void OnNodeBombExplode(NodeBombExploder exploder);

    protected abstract void OnBoomerangExplode(BoomerangExploder exploder);

    protected virtual void SubscribeToEvents()
    {
        _m3SceneSubmodule.OnSlotContentPrepareToDestruction += OnContentDestruction;
        _m3SceneSubmodule.OnNodeBombExplode += OnNodeBombExplode;
        _m3SceneSubmodule.OnBoomerangExplode += OnBoomerangExplode;
        _m3SceneSubmodule.OnUiDestroyed += OnUiDestroyed;
        _isSubscribed = true;
    }

    protected virtual void UnsubscribeFromEvents()
    {
        _m3SceneSubmodule.OnSlotContentPrepareToDestruction -= OnContentDestruction;
        _m3SceneSubmodule.OnNodeBombExplode -= OnNodeBombExplode;
        _m3SceneSubmodule.OnBoomerangExplode -= OnBoomerangExplode;
        _m3SceneSubmodule.OnUiDestroyed -= OnUiDestroyed;
        _isSubscribed = false;
    }

    protected void OnContentDestruction(ILevelSession? session, BaseSlotContent? content, Slot? killer)
    {
        // A rocket that a dragonfly carried is gone when it goes off.
        if (!content.Exists() || (content.HitReason & SilentReasons) != 0)
            return;
        foreach (var shaking in _shakingDestroyingContent)
        {
            if (shaking.ContentName != content.SceneObject.Name)
                continue;
            PlayShake();
            return;
        }
    }

    protected override void OnEnable()
    {
        _m3SceneSubmodule.OnLevelCreate += OnLevelCreate;
        _inputModule.OnScreenResolutionChange += OnScreenResolutionChange;
    }

    protected override void OnDisable()
    {
        _m3SceneSubmodule.OnLevelCreate -= OnLevelCreate;
        _inputModule.OnScreenResolutionChange -= OnScreenResolutionChange;
        UnsubscribeFromEvents();
    }

    private void OnLevelCreate()
    {
        EndShake();
        if (_isSubscribed)
            UnsubscribeFromEvents();
        SubscribeToEvents();
    }

    private void OnUiDestroyed()
    {
        EndShake();
        UnsubscribeFromEvents();
    }

    /// <summary>The camera gets another place, so it must not be led back to this one.</summary>
    private void OnScreenResolutionChange(int width, int height) => EndShake();

    private void EndShake()
    {
        _playedTween?.GoToEnd().Stop();
        _playedTween = null;
    }

    private void PlayTween() =>
        _playedTween = _shakeTween?.CreateTweenSequence(Transform).MonitorTargetDestruction(false).OnComplete(OnTweenComplete).Play(0);

    private void OnTweenComplete()
    {
        _playedTween = null;
        if (Now < _shakeEndTime)
            PlayTween();
    }

    /// <summary>A content whose end shakes the field, by the name of its template.</summary>
    public sealed record DestroyingShakeTweenData(string ContentName);
}
