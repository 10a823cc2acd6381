using Orvat.Framework;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Asks for the player's name. Whoever wants none keeps their number.</summary>
public sealed class UserSettingsWindow : FrameworkBehaviour<UserProfileModule>
{
    [Authored] private UserNameComponent _name = null!;

    protected override void OnStart() => _name.FocusOnInputField();
}
