namespace Orvat.Framework.User;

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
