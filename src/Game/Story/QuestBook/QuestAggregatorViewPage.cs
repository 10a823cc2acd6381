using Engine.Reactive;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>A page of the quest book.</summary>
public class QuestAggregatorViewPage : FrameworkBehaviour<QuestsModule>
{
    [Authored] private IView _attachedView = null!;

    public IView AttachedView => _attachedView;

    public ViewState ViewState => StateHolder.State.CurrentValue;

    private IViewStateHolder StateHolder => (IViewStateHolder)_attachedView;

    public void Init(ViewState state) => (_attachedView as IInitializableView)?.Init(state);

    public virtual void Show(Action? onComplete = null)
    {
        AddActionOnViewState(ViewState.Visible, onComplete);
        _attachedView.Show();
    }

    public virtual void Hide(Action? onComplete = null)
    {
        AddActionOnViewState(ViewState.Invisible, onComplete);
        _attachedView.Hide();
    }

    public void UpdateViewState(bool isSelected)
    {
        if (isSelected)
            Show();
        else
            Hide();
    }

    private void AddActionOnViewState(ViewState state, Action? action)
    {
        if (action is not null)
            StateHolder.State.Where(current => current == state).Take(1).Subscribe(_ => action()).AddTo(this);
    }
}
