namespace Orvat.Framework.Social;

public interface ISocial
{
    event Action? OnFacebookLoginComplete;

    event Action? OnFacebookLogoutComplete;

    void FBLogin();

    void FBLogout();
}
