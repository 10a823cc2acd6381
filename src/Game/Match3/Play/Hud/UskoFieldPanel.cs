using Engine.Animation;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The frame around the board, which comes when that stands in its place and goes with it, or after the final blast.</summary>
public sealed class UskoFieldPanel : FrameworkBehaviour<Match3SceneSubmodule>
{
    private const string ShowState = "Show";
    private const string HideState = "Hide";

    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Authored] private ClipPlayer _animationRoot = null!;
    [Authored] private AnimationClip _showAnimationClip = null!;
    [Authored] private AnimationClip _hideAnimationClip = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _animationRoot.Clips[ShowState] = _showAnimationClip;
        _animationRoot.Clips[HideState] = _hideAnimationClip;
        _animationRoot.SceneObject.SetActive(false, "there is no board yet");
    }

    protected override void OnEnable()
    {
        _match3SceneSubmodule.OnLevelCreate += Show;
        _match3SceneSubmodule.OnRemoveField += Hide;
        _match3SceneSubmodule.OnFinalBlastComplete += HideAfterBlast;
    }

    protected override void OnDisable()
    {
        _match3SceneSubmodule.OnLevelCreate -= Show;
        _match3SceneSubmodule.OnRemoveField -= Hide;
        _match3SceneSubmodule.OnFinalBlastComplete -= HideAfterBlast;
    }

    private void Show()
    {
        _animationRoot.SceneObject.SetActive(true);
        _animationRoot.Play(ShowState);
    }

    private void HideAfterBlast(ILevelSession? session) => Hide();

    private void Hide()
    {
        if (!_animationRoot.SceneObject.IsActive)
            return;
        _animationRoot.Play(HideState);
        GameTimer.After(_hideAnimationClip.Duration, DisableRoot, owner: this);
    }

    private void DisableRoot()
    {
        // It may have been shown again meanwhile.
        if (_animationRoot.Current == HideState)
            _animationRoot.SceneObject.SetActive(false, "the board is gone");
    }
}
