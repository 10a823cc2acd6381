using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Takes the place of the first screen's hint when the game isn't the one that was left here, or the player wonders why they are back there.</summary>
public sealed class PlayedElsewhereHint : FrameworkBehaviour<ISaveSyncModule>
{
    [Authored, LocalizationKey] private string _textKey = "";

    [Inject] private ISaveSyncModule _saveSync = null!;
    [Inject] private ILocalization _localization = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _saveSync.OnPlayedElsewhere += Show;
    }

    protected override void OnDestroy() => _saveSync.OnPlayedElsewhere -= Show;

    private void Show() => SceneObject.RequireComponent<Text>().Value = _localization.GetText(_textKey);
}
