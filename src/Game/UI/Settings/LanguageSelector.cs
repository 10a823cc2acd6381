/*
 * Shows the marks of a list of language toggles and passes a new choice on through a callback.
 * SetData receives the callback and the current language id, subscribes to the toggles and sets
 * the marks. A click then runs the callback, moves the current id and refreshes the marks;
 * OnDestroy unsubscribes.
 */
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.HollinOfUsko.Localization.Data;
using static Orvat.HollinOfUsko.Settings.SettingsLanguageButton;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>One toggle a language. It tells whoever opened it of each choice.</summary>
public sealed class LanguageSelector : FrameworkBehaviour<ISound>, IDataConsumer
{
    [Inject] private ISound _soundPlayer = null!;

    [Authored] private ISoundData? _selectLanguageSound = null;
    [Authored] private List<LanguageSelectToggle> _languageSelectToggles = [];

    private int _currentLanguageId;
    private NewLanguageSelectedCallBack? _callBack;

    public void SetData(IDataProvider? dataProvider)
    {
        _callBack = dataProvider?.GetData<NewLanguageSelectedCallBack>();
        // Without a provider the id is 0 and the callback null, so choices still move the marks
        // but nobody is told.
        _currentLanguageId = dataProvider?.GetData<int>() ?? 0;
        foreach (var toggle in _languageSelectToggles)
            toggle.OnLanguageToggleClicked += OnButtonClicked;
        ShowMarks();
    }

    protected override void OnDestroy()
    {
        foreach (var toggle in _languageSelectToggles)
            toggle.OnLanguageToggleClicked -= OnButtonClicked;
    }

    private void OnButtonClicked(int languageId)
    {
        // Choosing the language in use again must not relocalize, save or play the sound.
        if (languageId == _currentLanguageId)
            return;
        _callBack?.Invoke(languageId);
        _currentLanguageId = languageId;
        ShowMarks();
        if (_selectLanguageSound is not null)
            _soundPlayer.PlaySound(_selectLanguageSound);
    }

    private void ShowMarks()
    {
        foreach (var toggle in _languageSelectToggles)
            toggle.SetActivity((int)toggle.Language == _currentLanguageId);
    }
}

/// <summary>The flag that stands for a language.</summary>
public sealed record LanguageSprite
{
    public Language Language { get; init; }

    public Sprite? Sprite { get; init; }
}
