using System.Text;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Lets the player change their name: letters and digits, as far as they can be drawn.</summary>
public sealed class UserNameComponent : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;
    [Inject] private ISound _sound = null!;
    [Authored] private ISoundData? _selectSound = null;

    private TextField _field = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _field = SceneObject.RequireComponent<TextField>();
        _field.SetWithoutNotice(_profile.DisplayName);
        _field.Filter = character => (Rune.IsLetter(character) || Rune.IsNumber(character)) && Fonts.Has(character.Value);
        _field.Selected += OnSelected;
        _field.Ended += OnEnded;
    }

    protected override void OnDestroy()
    {
        _field.Selected -= OnSelected;
        _field.Ended -= OnEnded;
    }

    private void OnSelected() => _sound.PlaySound(_selectSound);

    private void OnEnded(string name)
    {
        if (!_profile.TrySetUserInfo(name))
            _field.SetWithoutNotice(_profile.DisplayName);
    }
}
