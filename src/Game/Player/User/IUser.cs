namespace Orvat.Framework.User;

/// <summary>The player of this installation.</summary>
public interface IUser : IModule
{
    IUserData UserData { get; }

    void SetFacebookSocial(string userId, string expirationTimestamp, string accessToken);

    /// <summary>Forgets the account on the server and the link to a social network. The progress stays.</summary>
    void ClearCredentials();

    /// <summary>Switches to another player, whom the path manager names already.</summary>
    void SetUserId(string userId);

    /// <summary>Gives the player a login of this id again.</summary>
    void ForceUpdateCredentials(string userId);
}

public interface IUserData
{
    Guid UserId { get; }

    string SupportId { get; }

    string AdvertisingId { get; }

    string VendorId { get; }

    string Email { get; }

    string Password { get; }

    IFacebookData? Facebook { get; }
}

public interface IUserSave
{
    string UserId { get; set; }
}

public interface IFacebookData
{
    string UserId { get; set; }

    string AccessToken { get; set; }

    string ExpirationTimestamp { get; set; }

    bool IsLoggedIn { get; }
}
