using Engine.Graphs;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The race that needs explaining.</summary>
public sealed class ArcheryArenaResourcesProvider : RaceResources
{
    [Authored] private AssetReference<Graph> _tutorialStartCutscene = new();
    [Authored] private AssetReference<Graph> _tutorialCutscene = new();

    public IAssetReference<Graph> TutorialStartCutscene => _tutorialStartCutscene;

    public IAssetReference<Graph> TutorialCutscene => _tutorialCutscene;
}
