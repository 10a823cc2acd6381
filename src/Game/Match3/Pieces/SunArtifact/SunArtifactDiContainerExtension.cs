namespace Orvat.HollinOfUsko.Match3.Impl;

public static class SunArtifactDiContainerExtension
{
    /// <summary>Everything that sleeping suns, their charges and their strikes need on the field.</summary>
    public static Container BindSunArtifact(this Container container, SunArtifactSystemResourcesReference resourcesReference)
    {
        container.BindAll<SunArtifactTargetsGetter>();
        container.BindAll<SunArtifactsSystem>();
        container.BindAll<SunArtifactSystemResourcesReference>().ToInstance(resourcesReference);
        container.BindFactory<SunArtifactCharge.Factory>();
        container.BindFactory<SunArtifactStrike.Factory>();
        return container;
    }
}
