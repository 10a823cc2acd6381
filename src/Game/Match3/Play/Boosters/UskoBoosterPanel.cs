using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level's boosters. The chosen one lies elsewhere, but comes and goes with the others, and so does the raccoon.</summary>
public sealed class UskoBoosterPanel : TweenView
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Authored] private TweenView _activeBoosterContainerView = null!;
    [Authored] private TweenView? _raccoonView = null;

    public override void Init(ViewState viewState)
    {
        _activeBoosterContainerView.Init(viewState);
        _raccoonView?.Init(viewState);
        base.Init(viewState);
    }

    public override void Show()
    {
        // In a won level only the raccoon comes back, to watch the final blast.
        Target.SceneObject.SetActive(!_match3Module.IsAllTargetsReached);
        base.Show();
        _activeBoosterContainerView.Show();
        _raccoonView?.Show();
    }

    public override void Hide()
    {
        base.Hide();
        _activeBoosterContainerView.Hide();
        _raccoonView?.Hide();
    }
}
