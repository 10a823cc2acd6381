/*
 * Reads the level's text into a design and runs the validators from an asset over it; LevelStarter
 * calls this for authors only, after the level has opened, as it takes time.
 */
using Engine;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.Framework.Assets.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Workbench.Levels;

/// <summary>Tells authors in the log which rules their level breaks.</summary>
public static class LevelCheck
{
    public static void Run(TextAsset level)
    {
        // Text that can't be read as a level ends the check before any asset is loaded.
        if (!LevelFile.TryRead(level.Text, level.Name, out var design))
            return;
        var resources = Assets.Load<Match3ResourcesProvider>("match3/resources")!;
        var validator = new LevelDesignsValidator(
            resources, new Math3ItemsProvider(new AssetsDatabaseProvider(), resources),
            Assets.Load<BoomerangTargetContentCommonConfig>("match3/boomerang-targets")!);
        validator.ValidateLevel(level.Name, design, Assets.Load<LevelDesignsValidatorConfig>("match3/level-rules")!.Validators, "Level");
    }
}
