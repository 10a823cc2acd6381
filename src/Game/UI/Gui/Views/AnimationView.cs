using Engine.Animation;
using Orvat.Framework.Core;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows and hides its object by triggers of an animator.</summary>
public sealed class AnimationView : Component, IInitializableView
{
    private readonly ReactiveProperty<ViewState> _state = new();

    [Authored] private string _showTriggerName = "";
    [Authored] private string _hideTriggerName = "";
    [Authored] private Animator? _animator = null;

    private int _processes;

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    private Animator? Animator => _animator ??= GetComponent<Animator>();

    public void Init(ViewState state) => this.Begin(_state, state, () => SceneObject.SetActive(true), HideAtOnce);

    public void Show()
    {
        if (_state.Value is ViewState.Invisible or ViewState.Hiding)
            Move(ViewState.Showing, _showTriggerName, ViewState.Visible);
    }

    public void Hide()
    {
        if (_state.Value is ViewState.Visible or ViewState.Showing)
            Move(ViewState.Hiding, _hideTriggerName, ViewState.Invisible);
    }

    private void Move(ViewState during, string trigger, ViewState end)
    {
        var process = ++_processes;
        SceneObject.SetActive(true);
        if (Animator is not { IsDestroyed: false } animator)
        {
            Finish();
            return;
        }
        animator.Enabled = true;
        _state.Value = during;
        // Without a trigger it goes on with what it does.
        new AnimationTask(animator, trigger.Length > 0 ? trigger : animator.State, isTrigger: trigger.Length > 0, onComplete: Finish).Execute();

        void Finish()
        {
            // The later call decides where the view ends.
            if (process != _processes || IsDestroyed)
                return;
            _state.Value = end;
            if (end == ViewState.Invisible)
                SceneObject.SetActive(false);
        }
    }

    private void HideAtOnce()
    {
        SceneObject.SetActive(false);
        _state.Value = ViewState.Invisible;
    }
}
