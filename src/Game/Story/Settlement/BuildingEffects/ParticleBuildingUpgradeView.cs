namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Particles that fly once.</summary>
public class ParticleBuildingUpgradeView : BaseComponentBuildingUpgradeView<Particles>
{
    public override async Task Show()
    {
        await WaitBeforeShow();
        SetActive(true);
        if (Value is not { } particles)
            return;
        particles.Play();
        await Wait.Seconds(particles.Duration, cancellation: DestroyToken);
    }
}

public sealed class ParticleAppearBuildingUpgradeView : ParticleBuildingUpgradeView, ISettlementBuildingAppearUpgradeView;

public sealed class ParticleHideBuildingUpgradeView : ParticleBuildingUpgradeView, ISettlementBuildingHideUpgradeView;
