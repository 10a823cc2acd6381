using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lies over the screen during the final blast. A tap on it goes straight to the win.</summary>
public sealed class UskoFinalBlastSkipPanel : TweenView, IPointerClick
{
    [Inject] private Match3SceneSubmodule _m3SceneSubmodule = null!;

    public void OnPointerClick(PointerEvent what)
    {
        // What is left of the blast is paid out once.
        if (State.CurrentValue is ViewState.Hiding or ViewState.Invisible)
            return;
        Hide();
        _m3SceneSubmodule.InvokeFinalBlastSkip();
    }

    protected override void OnEnable()
    {
        if (State.CurrentValue == ViewState.Hiding)
            StartHideProcess();
    }
}
