using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>The player's name, and their place as soon as there is one.</summary>
public sealed class WeeklyContestPlayerHeader : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private UserProfileModule _userProfileModule = null!;

    [Authored] private SceneObject _shadow = null!;

    /// <summary>One for each place, the last for all others.</summary>
    [Authored] private List<SceneObject> _placeObjects = [];
    [Authored] private Text _placeText = null!;
    [Authored] private Text _playerName = null!;

    public void ShowPlace()
    {
        var place = _weeklyContestModel.GetCurrentUserPlaceByLocalScore();
        _shadow.SetActive(place > 0);
        _placeText.SceneObject.SetActive(place > 0);
        _placeText.Value = place.ToString(CultureInfo.CurrentCulture);
        for (var i = 0; i < _placeObjects.Count; i++)
            _placeObjects[i].SetActive(place > 0 && i == Math.Min(place, _placeObjects.Count) - 1);
    }

    protected override void OnStart()
    {
        ShowName(_userProfileModule.DisplayName);
        _userProfileModule.OnRename += ShowName;
        _weeklyContestModel.OnAddTokens += OnAddTokens;
        ShowPlace();
    }

    protected override void OnDestroy()
    {
        _userProfileModule.OnRename -= ShowName;
        _weeklyContestModel.OnAddTokens -= OnAddTokens;
    }

    private void ShowName(string name) => _playerName.Value = name;

    private void OnAddTokens(int added) => ShowPlace();
}
