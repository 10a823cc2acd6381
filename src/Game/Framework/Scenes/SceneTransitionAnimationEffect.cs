using Engine.Animation;
using Engine.Reactive;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.Framework.Scenes.Impl;

/// <summary>Lets the animator beside a view play its coming and going.</summary>
public sealed class SceneTransitionAnimationEffect : Component
{
    private const string FIRST_ANIMATION_TRIGGER = "FIRST_ANIM";
    private const string SECOND_ANIMATION_TRIGGER = "SECOND_ANIM";

    private Animator _animator = null!;
    private IViewStateHolder _view = null!;

    protected override void OnWake()
    {
        _view = SceneObject.RequireComponent<IViewStateHolder>();
        _animator = SceneObject.RequireComponent<Animator>();
    }

    protected override void OnStart() => _view.State.Subscribe(Follow).AddTo(this);

    private void Follow(ViewState state)
    {
        if (state == ViewState.Showing)
            _animator.SetTrigger(FIRST_ANIMATION_TRIGGER);
        else if (state == ViewState.Hiding)
            _animator.SetTrigger(SECOND_ANIMATION_TRIGGER);
    }
}
