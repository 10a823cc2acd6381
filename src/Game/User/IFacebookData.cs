/*
 * Holds a Facebook login; callers may set its values but only read IsLoggedIn.
 */
namespace Orvat.Framework.User;

public interface IFacebookData
{
    string UserId { get; set; }

    string AccessToken { get; set; }

    long ExpirationTimestamp { get; set; }

    bool IsLoggedIn { get; }
}
