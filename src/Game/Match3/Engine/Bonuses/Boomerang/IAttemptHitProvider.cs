namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Tells boomerangs how many hits something still wants.</summary>
public interface IAttemptHitProvider
{
    /// <summary>The template whose contents are wanted, and how many hits.</summary>
    (SceneObject Target, int Count) GetTargetRest();
}
