using Orvat.DeveVudodad.Nakama;

namespace Orvat.Framework.User.Data;

/// <summary>The player's record. Its secrets lie in the keychain, not in the file.</summary>
public sealed partial class UserData : IUserData
{
    /// <summary>Empty while the text is none that a GUID can have.</summary>
    public Guid UserId => Guid.TryParse(UserIdStr, out var id) ? id : Guid.Empty;

    string IUserData.Password => Keychain.GetValue(PasswordKey);

    IFacebookData? IUserData.Facebook => Facebook;

    private string PasswordKey => $"password-{UserId}";

    /// <summary>A password that is known for the id opens its account, so it stays.</summary>
    public void GiveCredentials()
    {
        var email = new UserId(UserId).ToEmail();
        Email = email.ToString();
        if (Keychain.GetValue(PasswordKey).Length == 0)
            Keychain.SetValue(PasswordKey, email.Password);
    }

    public void ForgetCredentials()
    {
        Keychain.DeleteValue(PasswordKey);
        Facebook?.ForgetToken();
        (Email, Password, Facebook) = ("", "", null);
    }

    /// <summary>Older records hold their secrets themselves. True if they did, and must be written anew.</summary>
    public bool HideSecrets()
    {
        var hadPassword = Password.Length > 0;
        if (hadPassword)
            Keychain.SetValue(PasswordKey, Password);
        Password = "";
        return (Facebook?.HideToken() ?? false) || hadPassword;
    }
}

public sealed partial class FacebookData : IFacebookData
{
    string IFacebookData.AccessToken
    {
        get => Keychain.GetValue(TokenKey);
        set => Keychain.SetValue(TokenKey, value);
    }

    /// <summary>Nobody can sign in from here.</summary>
    public bool IsLoggedIn => false;

    private string TokenKey => $"facebook-{Convert.ToHexStringLower(System.Text.Encoding.UTF8.GetBytes(UserId))}";

    internal void ForgetToken() => Keychain.DeleteValue(TokenKey);

    internal bool HideToken()
    {
        if (AccessToken.Length == 0)
            return false;
        Keychain.SetValue(TokenKey, AccessToken);
        AccessToken = "";
        return true;
    }
}
