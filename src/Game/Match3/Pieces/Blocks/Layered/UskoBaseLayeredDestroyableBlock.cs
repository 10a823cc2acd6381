using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A layered obstacle that is gone with its last layer.</summary>
public abstract class UskoBaseLayeredDestroyableBlock : UskoBaseLayeredBlock, IDestroyable
{
    public bool IsMarkedForDestroy { get; set; }

    public virtual IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        return PlayLayerDestroy(StepChangeLayerViews.FirstOrDefault());
    }
}
