using Engine.Animation;
using Orvat.Framework.Assets;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Reads figures that come into its scene later, so that nobody waits for their first step.</summary>
public sealed class SkeletonDataInitializer : Component
{
    [Authored] private bool _preloadOnAwake = true;
    [Authored] private AssetReference<SkeletonData>?[] _dataToPreload = [];

    protected override void OnWake()
    {
        if (!_preloadOnAwake)
            return;
        foreach (var data in _dataToPreload)
            if (data is { AssetId.Length: > 0 })
                Engine.Assets.Load<SkeletonData>(data.AssetId);
    }
}
