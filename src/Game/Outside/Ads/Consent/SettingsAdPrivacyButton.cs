using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Opens once more what the player has agreed to. It is only there where the law asks for it.</summary>
public sealed class SettingsAdPrivacyButton : FrameworkBehaviour<IAdsConsentService>
{
    [Inject] private IAdsConsentService _consent = null!;

    [Authored] private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _button.Clicked += ShowForm;
        Refresh();
    }

    private void ShowForm()
    {
        _button.Interactable = false;
        _consent.ShowPrivacyOptions(_ =>
        {
            if (!this.Exists())
                return;
            _button.Interactable = true;
            Refresh();
        });
    }

    private void Refresh() => SceneObject.SetActive(_consent.IsPrivacyOptionsRequired);
}
