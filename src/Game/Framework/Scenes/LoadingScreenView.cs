using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.Framework.Scenes.Impl;

/// <summary>Is simply there when the program starts, because there is nothing to fade from. Later it comes over the scene that goes.</summary>
public sealed class LoadingScreenView : TweenView
{
    private bool _hasBeenSeen;

    public override void Show()
    {
        if (_hasBeenSeen)
        {
            base.Show();
            return;
        }
        _hasBeenSeen = true;
        OnShowAnimation?.CreateTweenSequence(Target).GoToEnd();
        Init(ViewState.Visible);
    }
}
