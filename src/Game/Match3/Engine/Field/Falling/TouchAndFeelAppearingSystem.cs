using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Lets contents slide into view from behind a mask.</summary>
public sealed class TouchAndFeelAppearingSystem(MatchThreeSettings settings) : BaseAppearingSystem(settings)
{
    protected override void Show(BaseSlotContent content, float progress)
    {
        content.ApplyVisualChange(progress);
        content.Transform.LocalPosition = content.Transform.LocalPosition with { Z = progress < 1 ? Settings.MasksDepth : 0 };
    }
}
