using Orvat.HollinOfUsko.LevelsRoad.Impl;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds how far the player is. All services of the game may read it from the moment they are made.</summary>
public sealed class PremainInstaller : ContextInstaller
{
    public override void InstallBindings() => Container.BindAll<RoadProgress>();
}
