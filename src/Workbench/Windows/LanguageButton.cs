using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Workbench.Windows;

/// <summary>Lets the button beside it switch the language.</summary>
public sealed class LanguageButton : Component
{
    [Authored] private Language _language = Language.En;

    [Inject] private ILocalizer _localizer = null!;

    protected override void OnWake() => GetComponent<Button>()!.Clicked += () => _localizer.SetNewLocale((int)_language);
}
