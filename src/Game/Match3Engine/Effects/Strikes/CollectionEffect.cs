using System.Runtime.CompilerServices;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A collected content on its way to its counter.</summary>
public class CollectionEffect : NodeEffect
{
    [Authored] public SpriteRenderer? icon = null;
    [Authored] public SpriteRenderer? effectIconShadow = null;
    [Authored] private bool _setEffectIcon = false;
    [Authored] private bool _applyItemRotation = false;

    /// <summary>Flights that began at one point in this frame, so that they follow each other.</summary>
    public static Dictionary<Vector3, int> EffectsInPoint { get; } = [];

    /// <summary>Takes over the look of what is collected.</summary>
    public void SetItem(BaseSlotContent item) => throw new NotImplementedException();

    public override void Play() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    [ModuleInitializer]
    internal static void ResetEffectsInPoint() => RunOnce.BeforeFirstScene(EffectsInPoint.Clear);
}
