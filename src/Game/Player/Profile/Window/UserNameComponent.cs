using System.Text;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Lets the player change their name: letters, digits and spaces, as far as they can be drawn.</summary>
public sealed class UserNameComponent : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;
    [Inject] private ISound _sound = null!;
    [Authored] private ISoundData? _selectSound = null;

    /// <summary>Can be pressed once there is a name.</summary>
    [Authored] private Button? _confirmButton = null;

    private TextField _field = null!;

    /// <summary>Whoever is asked for a name need not delete their number first.</summary>
    private string KnownName => _profile.HasChosenName || _confirmButton is null ? _profile.DisplayName : "";

    public void FocusOnInputField() => _field.Select();

    protected override void OnWake()
    {
        base.OnWake();
        _field = SceneObject.RequireComponent<TextField>();
        _field.SetWithoutNotice(KnownName);
        _confirmButton?.Interactable = _field.Value.Length > 0;
        _field.Changed += OnChanged;
        _field.Filter = character => character.Value == ' ' || ((Rune.IsLetter(character) || Rune.IsNumber(character)) && Fonts.Has(character.Value));
        _field.Selected += OnSelected;
        _field.Ended += OnEnded;
    }

    protected override void OnDestroy()
    {
        _field.Changed -= OnChanged;
        _field.Selected -= OnSelected;
        _field.Ended -= OnEnded;
    }

    private void OnChanged(string name) => _confirmButton?.Interactable = !string.IsNullOrWhiteSpace(name);

    private void OnSelected() => _sound.PlaySound(_selectSound);

    private void OnEnded(string name)
    {
        if (!_profile.TrySetUserInfo(name.Trim()))
            _field.SetWithoutNotice(KnownName);
    }
}
