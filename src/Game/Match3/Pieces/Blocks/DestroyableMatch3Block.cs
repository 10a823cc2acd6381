using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An obstacle that is gone with its last layer.</summary>
public class DestroyableMatch3Block : Match3Block, IDestroyable
{
    public int DestroyReward => 0;

    public virtual bool IsMarkedForDestroy { get; set; }

    /// <summary>The view's animation goes on by itself.</summary>
    public virtual IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        View.OnViewDestroy(null);
        yield break;
    }
}
