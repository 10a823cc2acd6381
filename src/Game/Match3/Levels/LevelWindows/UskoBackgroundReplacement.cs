using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Lays the levels where those live who ask for them: the place's picture, and in front of it all that moves there.</summary>
public sealed class UskoBackgroundReplacement : FrameworkBehaviour<IAssets>
{
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject(Optional = true)] private ILevelSelectors? _levelSelectors = null;
    [Inject(Optional = true)] private Match3Field? _field = null;

    [Authored] private Image? _background = null;
    [Authored] private SceneObject? _surroundings = null;

    /// <summary>Where levels are played that nobody asked for.</summary>
    [Authored] private SceneObject? _usualPlace = null;

    private SceneObject? _place;

    /// <summary>None where the place leaves them to the story.</summary>
    public PlaceSounds? Sounds => _place?.GetComponent<PlaceSounds>();

    /// <summary>The music wants to know the place as soon as it starts.</summary>
    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _place = FindPlace() ?? _usualPlace;
        _field?.Ground = _place?.GetComponent<PlaceGround>()?.Ground;
    }

    protected override void OnStart()
    {
        if (_place is null)
            return;
        if (_background is not null)
            _background.Sprite = _place.GetComponent<Image>()?.Sprite ?? _background.Sprite;
        foreach (var part in _place.Children)
            _instantiator.Create(part, _surroundings);
    }

    private SceneObject? FindPlace()
    {
        if (_levelSelectors?.CurrentQuestGiverObjectData is { } reference)
            return _assets.GetAsset(reference);
        if (_levelSelectors?.CurrentStartedLevelGoal is { } goal)
            Log.Exception(new InvalidOperationException($"M3 background for quest {goal.ParentQuestId} not found"));
        return null;
    }
}
