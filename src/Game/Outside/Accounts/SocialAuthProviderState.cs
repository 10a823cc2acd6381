/*
 * Remembers in Preferences whether a user is signed in with a provider, under a key made of type
 * and user id, so that players on one computer don't share it.
 */
using Orvat.Framework.User;

namespace Orvat.DeveVudodad.Nakama.Impl;

public sealed class SocialAuthProviderState(IUser user) : ISocialAuthProviderState
{
    private string CurrentUserId => $"{user.UserData.UserId}";

    public void SetState(SocialAuthProviderTypes type, bool value) => Preferences.Set(GetKey(type, CurrentUserId), $"{value}");

    /// <summary>
    /// Text that is no truth value counts as false, even if defaultValue is true.
    /// </summary>
    public bool GetState(SocialAuthProviderTypes type, bool defaultValue) =>
        bool.TryParse(Preferences.GetText(GetKey(type, CurrentUserId), $"{defaultValue}"), out var value) && value;

    public void ResetByUserId(string userId)
    {
        foreach (var type in Enum.GetValues<SocialAuthProviderTypes>())
            Preferences.Remove(GetKey(type, userId));
    }

    private static string GetKey(SocialAuthProviderTypes type, string userId) => $"social-auth-provider-state-{type}-{userId}";
}
