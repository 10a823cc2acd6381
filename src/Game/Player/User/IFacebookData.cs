namespace Orvat.Framework.User;

public interface IFacebookData
{
    string UserId { get; set; }

    string AccessToken { get; set; }

    string ExpirationTimestamp { get; set; }

    bool IsLoggedIn { get; }
}
