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

    public bool WasOpened { get; private set; }

    public bool IsForPrivacy => _isForPrivacy;

    /// <summary>The text's key in the language files, so that each language can have a page of its own.</summary>
    private string Key => _isForPrivacy ? _remoteConfig.PrivacyPolicyUrl : _remoteConfig.TermsOfServiceUrl;

    /// <summary>Which of both were read in a window: "1", and if there was any a digit for the terms and one for the data.</summary>
    public static string GetOpened(SceneObject window)
    {
        var opened = window.GetComponentsInChildren<TermsLink>().Where(link => link.WasOpened).Select(link => link.IsForPrivacy).ToHashSet();
        return (opened.Contains(false), opened.Contains(true)) switch
        {
            (true, true) => "111",
            (true, false) => "101",
            (false, true) => "11",
            _ => "1",
        };
    }

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.SetActive(Key.Length > 0);
        SceneObject.RequireComponent<Button>().Clicked += () =>
        {
            WasOpened = true;
            Device.OpenAddress(_localization.GetText(Key));
        };
    }
}
