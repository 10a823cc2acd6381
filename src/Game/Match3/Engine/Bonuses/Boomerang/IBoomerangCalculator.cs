namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Weighs the slots of the field for boomerangs.</summary>
public interface IBoomerangCalculator
{
    event Action? OnPrepareToTargets;

    void RegisterAttemptHitProvider(IAttemptHitProvider provider);
}

/// <summary>Tells boomerangs how many hits something still wants.</summary>
public interface IAttemptHitProvider
{
    /// <summary>The template whose contents are wanted, if any, and how many hits.</summary>
    (SceneObject? Target, int Count) GetTargetRest();
}

/// <summary>A content of several cells that takes damage in each of them.</summary>
public struct EverySlotReceivingDamageContent()
{
    [Authored] private string _contentName = "";

    public string ContentName => _contentName;
}
