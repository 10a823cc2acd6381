/*
 * Keeps the flag on a button in step with the language and opens the selector on a click.
 * ShowSelector hands the selector SetNewLanguage as a callback, along with the current language
 * id, and LanguageSelector picks both out by type. A choice there comes back through
 * SetNewLanguage.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Settings;
using Orvat.HollinOfUsko.Localization;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Shows the flag of the chosen language, and lets the player choose another.</summary>
public sealed class SettingsLanguageButton : FrameworkBehaviour<IGui>
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ILocalizationSettings _localizationSettings = null!;
    [Inject] private ILocalizer _localizer = null!;

    [Authored] private SceneObject _languageSelector = null!;
    [Authored] private Image _flagImage = null!;
    [Authored] private Sprite? _defaultLanguageFlag = null;
    [Authored] private List<LanguageSprite> _flagsMap = [];

    private Button _button = null!;

    public delegate void NewLanguageSelectedCallBack(int languageId);

    /// <summary>All texts change at once.</summary>
    public void SetNewLanguage(int languageId)
    {
        // The new id must be in the settings before the signal is fired, because the save writes
        // what they hold when its handler runs; fired earlier, it would store the old language.
        _localizer.SetNewLocale(languageId);
        _localizationSettings.LanguageId = languageId;
        _signalBus.Fire(new SaveSettingsSignal());
        ShowFlag(languageId);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += ShowSelector;
        ShowFlag(_localizationSettings.LanguageId);
    }

    protected override void OnDestroy() => _button.Clicked -= ShowSelector;

    /// <summary>
    /// A language without an entry, or with an entry without a sprite, gets the default flag. Two
    /// entries for one language make SingleOrDefault throw, so keep the map free of duplicates.
    /// </summary>
    private void ShowFlag(int languageId) =>
        _flagImage.Sprite = _flagsMap.SingleOrDefault(flag => (int)flag.Language == languageId)?.Sprite ?? _defaultLanguageFlag;

    /// <summary>It goes with the settings, which may be on their way out already.</summary>
    private void ShowSelector() => _viewStack.ShowView(new ViewData(
        _languageSelector, LayersId.Windows, new DataProvider(new NewLanguageSelectedCallBack(SetNewLanguage), _localizationSettings.LanguageId))).Forget();
}
