using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Binds a board that only stands there: without falling, events, lessons and losses. Whoever wants its chips to fall binds what moves them.</summary>
public sealed class Match3Installer : BaseMatch3Installer
{
    public override void InstallBindings()
    {
        BindLevels();
        BindScene();
        BindBoomerangs();
        Container.BindCheatsPart<M3TrackerCheatsPart>();
        Container.BindCheatsPart<Match3SceneSubmoduleCheatsPart>();
        Container.BindAll<GeneratorSystem>();
        Container.BindAll<AppearingSystem>();
        Container.BindAll<CurtainsSystem>();
        Container.BindAll<EnergyFieldsSystem>();
        Container.BindAll<WaterSystem>();
        Container.BindSpawnersServices();
        Container.BindAll<ColoredTargetCountersSystem>();
    }
}
