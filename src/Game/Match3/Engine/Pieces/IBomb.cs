namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A bonus.</summary>
public interface IBomb : IDestroyable, IExplodeOnDestroy
{
    bool IsExplodedOnSwap { get; }

    bool IsExplodedOnTapBonusActivation { get; set; }
}
