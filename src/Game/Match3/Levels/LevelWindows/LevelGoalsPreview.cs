using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Shows what a level will ask for, although its scene may not be loaded yet.</summary>
public sealed class LevelGoalsPreview : FrameworkBehaviour<IAssets>
{
    [Inject] private IAssets _assets = null!;

    /// <summary>There once the match-3 scene is.</summary>
    [Inject(Optional = true)] private IContentConfig? _contentConfig = null;

    [Authored] private Match3ResourcesProvider _resources = null!;
    [Authored] private ContentFactory _goals = null!;

    public void Show(TextAsset? levelAsset)
    {
        if (levelAsset is null || !LevelFile.TryRead(levelAsset.Text, levelAsset.Name, out var design, tellsFlaws: false))
            return;
        using var ownConfig = _contentConfig is null ? new ContentConfig(_resources.ContentConfigData, _assets) : null;
        _goals.SetData(LevelGoalsReader.Read(design, _contentConfig ?? ownConfig!, _resources.DefaultGenerator.SceneObject.Name));
    }
}
