using Engine.Animation;

namespace Orvat.DeveVudodad.City.Impl;

public enum CityObjectAnimationState
{
    /// <summary>Shows a level.</summary>
    Idle = 0,

    /// <summary>Leads to the next.</summary>
    Upgrade = 1,
}

/// <summary>What an animation of a figure means for the object that it belongs to.</summary>
public sealed class CityObjectAnimationData
{
    public CityObjectAnimationState State { get; init; }

    /// <summary>Is there as long as the animation shows its level.</summary>
    public SceneObject? Overlay { get; init; }

    public bool IsLooped { get; init; }
}

/// <summary>
/// A figure that shows each level by an animation, and goes from level to level by others. The list has an entry for each animation of the figure, in
/// the figure's order.
/// </summary>
public sealed class SkeletalUpgradablePart : Component, IAnimatedUpgradablePart
{
    [Authored] private SkeletonRenderer _animation = null!;
    [Authored] private List<CityObjectAnimationData> _cityObjectAnimationDatas = [];

    /// <summary>The animation that shows the level, not the level itself.</summary>
    private int _currentLevel;
    private int _cityObjectId;

    /// <summary>What the upgrade that runs leads to.</summary>
    private int? _next;

    public void Initialize(int cityObjectId) => _cityObjectId = cityObjectId;

    public void ShowState(int level)
    {
        var index = FindNext(CityObjectAnimationState.Idle, -1);
        for (var i = 0; i < level && FindNext(CityObjectAnimationState.Idle, index) is var next and >= 0; i++)
            index = next;
        if (index >= 0)
            Show(index);
    }

    public void UpgradeToNextState()
    {
        // A step that comes during another one ends it, and both count.
        if (_next is { } reached)
            Show(reached);
        var upgrade = FindNext(CityObjectAnimationState.Upgrade, _currentLevel);
        var next = FindNext(CityObjectAnimationState.Idle, _currentLevel);
        if (upgrade < 0 || next < 0)
        {
            Log.Exception(new InvalidOperationException(
                $"Skeletal Upgradable Animation in city object {_cityObjectId}. Can't upgrade city object because it's completely upgraded."));
            return;
        }
        ShowOverlay(-1);
        if (Play(upgrade) is not { } played)
        {
            Show(next);
            return;
        }
        _next = next;
        played.IsLooped = false;
        played.Completed += _ => Show(next);
    }

    public double GetUpgradeAnimationDuration() =>
        FindNext(CityObjectAnimationState.Upgrade, _next ?? _currentLevel) is var upgrade and >= 0 ? _animation.Skeleton.Data.Animations[upgrade].Length : 0;

    private int FindNext(CityObjectAnimationState state, int after) => _cityObjectAnimationDatas.FindIndex(after + 1, data => data.State == state);

    private void Show(int index)
    {
        _next = null;
        _currentLevel = index;
        ShowOverlay(index);
        Play(index);
        _animation.Skeleton.Advance(0);
    }

    private TrackEntry? Play(int index)
    {
        _animation.Skeleton.ClearAll();
        return _animation.Skeleton.Play(_animation.Skeleton.Data.Animations[index].Name, _cityObjectAnimationDatas[index].IsLooped, index);
    }

    private void ShowOverlay(int index)
    {
        for (var i = 0; i < _cityObjectAnimationDatas.Count; i++)
            _cityObjectAnimationDatas[i].Overlay?.SetActive(i == index);
    }
}
