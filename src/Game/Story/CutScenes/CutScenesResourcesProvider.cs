namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>What content says about all cut scenes.</summary>
public sealed class CutScenesResourcesProvider : DataAsset
{
    [Authored] private bool _isTutorialBlocked = false;

    /// <summary>A change holds for the rest of the run.</summary>
    public bool IsTutorialBlocked
    {
        get => _isTutorialBlocked;
        set => _isTutorialBlocked = value;
    }
}
