using Engine;
using Orvat.Framework.Gui;

namespace Workbench.Windows;

/// <summary>Sends the bar beside it from one quarter to the next.</summary>
public sealed class BarFiller : Component
{
    public void Step()
    {
        var bar = GetComponent<IProgressBar>()!;
        bar.TargetProgress = bar.TargetProgress >= 1 ? 0 : bar.TargetProgress + 0.25f;
    }
}
