using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Opens the full text of the terms, or of what becomes of the player's data. It is there only where the configuration names an address for it.</summary>
public sealed class TermsLink : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private RemoteConfig _remoteConfig = null!;

    [Authored] private bool _isForPrivacy = false;

    private bool _wasOpened;

    /// <summary>The text's key in the language files, so that each language can have a page of its own.</summary>
    private string Key => _isForPrivacy ? _remoteConfig.PrivacyPolicyUrl : _remoteConfig.TermsOfServiceUrl;

    /// <summary>Whether the player opened one of both from a window.</summary>
    public static bool WasRead(SceneObject window, bool isPrivacy) =>
        window.GetComponentsInChildren<TermsLink>().Any(link => link._wasOpened && link._isForPrivacy == isPrivacy);

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.SetActive(Key.Length > 0);
        SceneObject.RequireComponent<Button>().Clicked += () =>
        {
            _wasOpened = true;
            Device.OpenAddress(_localization.GetText(Key));
        };
    }
}
