namespace Orvat.Framework.User;

/// <summary>The player of this installation.</summary>
public interface IUser : IModule
{
    IUserData UserData { get; }

    /// <summary>Switches to another player, whom the path manager names already.</summary>
    void SetUserId(string userId);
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
