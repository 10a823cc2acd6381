using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Closes the quest book.</summary>
public sealed class QuestsAggregatorWindowController : FrameworkBehaviour<QuestsModule>
{
    [Authored] private IInitializableView _attachedView = null!;
    [Authored] private Button _closeButton = null!;

    private OuterTapFocus _outerTapFocus = null!;

    /// <summary>While it holds, only the button closes the book.</summary>
    public bool IsAggregatorOuterTapForbidden
    {
        get => _outerTapFocus.IsOuterTapForbidden;
        set => _outerTapFocus.IsOuterTapForbidden = value;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _outerTapFocus = SceneObject.RequireComponent<OuterTapFocus>();
        _closeButton.Clicked += Close;
    }

    private void Close()
    {
        if (_attachedView.State.CurrentValue == ViewState.Visible)
            _attachedView.Hide();
    }
}
