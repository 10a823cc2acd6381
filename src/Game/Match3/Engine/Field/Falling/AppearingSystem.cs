using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Lets contents grow into view.</summary>
public sealed class AppearingSystem(MatchThreeSettings settings) : BaseAppearingSystem(settings)
{
    protected override void Show(BaseSlotContent content, float progress)
    {
        content.ApplyScaling(progress);
        content.ApplyVisualChange(progress);
    }
}
