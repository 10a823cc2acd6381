using System.Text;
using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Lets the player change their name: letters and digits, as far as they can be drawn.</summary>
public sealed class UserNameComponent : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;

    private TextField _field = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _field = SceneObject.RequireComponent<TextField>();
        _field.SetWithoutNotice(_profile.DisplayName);
        _field.Filter = character => Rune.IsLetterOrDigit(character) && Fonts.Has(character.Value);
        _field.Ended += OnEnded;
    }

    protected override void OnDestroy() => _field.Ended -= OnEnded;

    private void OnEnded(string name)
    {
        if (!_profile.TrySetUserInfo(name))
            _field.SetWithoutNotice(_profile.DisplayName);
    }
}
