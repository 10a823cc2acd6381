using Engine;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Workbench.Windows;

/// <summary>Gives the bubble beside it something to say.</summary>
public sealed class BubbleText : Component
{
    [Authored] private string _text = "";

    protected override void OnStart() => GetComponent<BubbleHint>()!.HintText = _text;
}
