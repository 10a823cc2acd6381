using System.Text;
using Engine.UI;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>Nobody deletes an account by mistake: the button answers only to those who typed a certain word.</summary>
public sealed class InputFieldTextCheck : Component
{
    /// <summary>In capitals.</summary>
    [Authored] private string _text = "";
    [Authored] private TextField _field = null!;
    [Authored] private Button _buttonConfirm = null!;

    /// <summary>Whenever the word is whole.</summary>
    public event Action? Unlocked;

    public string GetCurrentValue() => _field.Value;

    protected override void OnWake()
    {
        _buttonConfirm.Interactable = false;
        _field.Changed += Check;
    }

    /// <summary>A stray space doesn't matter, nor do the wide letters of a Japanese keyboard.</summary>
    private void Check(string text)
    {
        _buttonConfirm.Interactable = text.Normalize(NormalizationForm.FormKC).Trim().ToUpperInvariant() == _text;
        if (_buttonConfirm.Interactable)
            Unlocked?.Invoke();
    }
}
