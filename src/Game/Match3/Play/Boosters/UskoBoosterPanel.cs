using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level's boosters. The chosen one lies elsewhere, but comes and goes with the others.</summary>
public sealed class UskoBoosterPanel : TweenView
{
    [Authored] private TweenView _activeBoosterContainerView = null!;

    public override void Init(ViewState viewState)
    {
        _activeBoosterContainerView.Init(viewState);
        base.Init(viewState);
    }

    public override void Show()
    {
        base.Show();
        _activeBoosterContainerView.Show();
    }

    public override void Hide()
    {
        base.Hide();
        _activeBoosterContainerView.Hide();
    }
}
