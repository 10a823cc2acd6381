using Engine.UI;
using R3;

namespace Orvat.Framework.Localization.Impl;

/// <summary>Makes the label beside it show the text of a key, in whatever language the player reads.</summary>
public class LocalizationText : FrameworkBehaviour<ILocalization>, ILocalizationText
{
    [Authored, LocalizationKey] private string _localeKey = "";

    [Inject] private ILocalization _localization = null!;

    private Text? _text;
    private IDisposable? _localizationSubscription;

    /// <summary>The authored key, whichever is shown.</summary>
    public string LocaleKey => _localeKey;

    public string Text
    {
        get => _text?.Value ?? "";
        set
        {
            if (_text is not null)
                _text.Value = value;
        }
    }

    /// <summary>Stores the key for the next <see cref="SetLocaleKeyOnAwake"/>.</summary>
    public void SetLocaleKey(string localeKey) => _localeKey = localeKey;

    public void UpdateLocaleKey(string localeKey) => UpdateLocaleKey(localeKey, text => text);

    /// <param name="fill">Puts what the text leaves open into its places.</param>
    protected void UpdateLocaleKey(string localeKey, Func<string, string> fill)
    {
        if (_text is null)
            return;
        _localizationSubscription?.Dispose();
        _localizationSubscription = _localization.GetLocalizedReactiveProperty(localeKey).Subscribe(text => Text = fill(text));
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (!SceneObject.IsActive)
            return;
        _text = GetComponent<Text>();
        SetLocaleKeyOnAwake();
    }

    /// <summary>A label without a key waits for whoever fills it.</summary>
    protected virtual void SetLocaleKeyOnAwake()
    {
        if (_localeKey.Length > 0)
            UpdateLocaleKey(_localeKey);
    }

    protected override void OnDestroy() => _localizationSubscription?.Dispose();
}
