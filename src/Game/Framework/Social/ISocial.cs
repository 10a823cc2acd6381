namespace Orvat.Framework.Social;

public interface ISocial
{
    event Action? OnFacebookLoginComplete;

    event Action? OnFacebookLogoutComplete;

    void FBLogin();

    void FBLogout();
}

/// <summary>Marks authored ids of a gift.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SocialGiftIdAttribute : Attribute;
