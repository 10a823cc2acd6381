namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Says whether something is seen while an event wears a skin.</summary>
public sealed class ActiveBySkin(string skinType = "")
{
    [Authored] private string _skinType = skinType;
    [Authored] private bool _isActive = false;

    public string SkinType => _skinType;

    public bool IsActive => _isActive;
}
