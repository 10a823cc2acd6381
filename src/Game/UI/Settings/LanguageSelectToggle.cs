/*
 * Turns a change of the toggle beside it into an event that carries its language as a number.
 * LanguageSelector listens to that event and decides through SetActivity which mark is seen.
 */
using Engine.UI;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Stands for one language in the <see cref="LanguageSelector"/>.</summary>
public sealed class LanguageSelectToggle : Component
{
    /// <summary>Seen while the language is the chosen one.</summary>
    [Authored] private SceneObject? _isOnMark = null;
    [Authored] private Language _language = Language.En;

    private Toggle _toggle = null!;

    public event Action<int>? OnLanguageToggleClicked;

    public Language Language => _language;

    /// <summary>
    /// Touches the mark alone and not the toggle, so showing marks raises no further change event.
    /// </summary>
    public void SetActivity(bool isActive) => _isOnMark?.SetActive(isActive);

    protected override void OnWake() => _toggle = SceneObject.RequireComponent<Toggle>();

    /// <summary>
    /// OnWake must have found the toggle by now. OnDisable undoes this, so enabling again doesn't
    /// subscribe twice.
    /// </summary>
    protected override void OnEnable() => _toggle.Changed += OnValueChanged;

    protected override void OnDisable() => _toggle.Changed -= OnValueChanged;

    private void OnValueChanged(bool isOn)
    {
        if (_isOnMark is not null)
            OnLanguageToggleClicked?.Invoke((int)_language);
    }
}
