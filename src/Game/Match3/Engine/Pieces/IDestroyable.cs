using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that hits can destroy.</summary>
public interface IDestroyable
{
    int DestroyReward { get; }

    bool IsDestroying { get; }

    /// <summary>Set as soon as its end is certain.</summary>
    bool IsMarkedForDestroy { get; set; }

    bool CanGetDamageByHits { get; }

    /// <summary>The steps of its end, run over frames.</summary>
    IEnumerator Destroying();
}
