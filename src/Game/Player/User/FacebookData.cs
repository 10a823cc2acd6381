namespace Orvat.Framework.User.Data;

public sealed partial class FacebookData : IFacebookData
{
    /// <summary>Nobody can sign in from here.</summary>
    public bool IsLoggedIn => false;
}
