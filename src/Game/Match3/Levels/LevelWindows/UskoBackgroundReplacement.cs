using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Lays the levels where those live who ask for them.</summary>
public sealed class UskoBackgroundReplacement : FrameworkBehaviour<IAssets>
{
    [Inject] private IAssets _assets = null!;
    [Inject(Optional = true)] private ILevelSelectors? _levelSelectors = null;

    [Authored] private Image? _background = null;

    protected override void OnStart()
    {
        if (_background is null || _levelSelectors is null)
            return;
        if (_levelSelectors.CurrentQuestGiverObjectData is { } reference)
            _background.Sprite = _assets.GetAsset(reference)?.GetComponent<Image>()?.Sprite ?? _background.Sprite;
        else if (_levelSelectors.CurrentStartedLevelGoal is { } goal)
            Log.Exception(new InvalidOperationException($"M3 background for quest {goal.ParentQuestId} not found"));
    }
}
