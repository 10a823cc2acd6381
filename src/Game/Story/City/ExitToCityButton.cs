using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Perks;
using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Leads back to the city, as soon as the player has taken what was just given.</summary>
public sealed class ExitToCityButton : FrameworkBehaviour<ICity>
{
    [Inject] private ICitySceneController _city = null!;
    [Inject] private IPerks _perks = null!;
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    private IDisposable? _waiting;

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.RequireComponent<Button>().Clicked += Leave;
    }

    protected override void OnDestroy() => _waiting?.Dispose();

    private void Leave()
    {
        // The window of a level is on its way.
        if (_levelSelectors.IsLevelStartViewInProcess)
            return;
        _waiting?.Dispose();
        _waiting = _perks.IsCompletedPerkWindowActive.Where(isActive => !isActive).Take(1).Subscribe(_ => _city.LoadCityScene());
    }
}
