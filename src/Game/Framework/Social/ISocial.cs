namespace Orvat.Framework.Social;

/// <summary>The player's login at a social network.</summary>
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

/// <summary>Never logs in and never raises an event.</summary>
public sealed class MockSocial : ISocial, IModule
{
#pragma warning disable CS0067 // Subscribers are welcome, they just hear nothing.
    public event Action? OnFacebookLoginComplete;

    public event Action? OnFacebookLogoutComplete;

    public event Action<string>? OnReceivedGift;

    public event Action? OnCompleteReadAllProducts;
#pragma warning restore CS0067

    public bool IsProductsReceived => false;

    public void FBLogin()
    {
    }

    public void FBLogout()
    {
    }

    public void ReadAllProducts()
    {
    }
}
