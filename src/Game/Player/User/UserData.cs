namespace Orvat.Framework.User.Data;

public sealed partial class UserData : IUserData
{
    /// <summary>Empty while the text is none that a GUID can have.</summary>
    public Guid UserId => Guid.TryParse(UserIdStr, out var id) ? id : Guid.Empty;

    IFacebookData? IUserData.Facebook => Facebook;
}

public sealed partial class FacebookData : IFacebookData
{
    /// <summary>Nobody can sign in from here.</summary>
    public bool IsLoggedIn => false;
}
