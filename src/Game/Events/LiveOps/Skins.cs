namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Something that changes with the skin that an event wears.</summary>
public abstract class BySkin(string skinType)
{
    [Authored] private string _skinType = skinType;

    public string SkinType => _skinType;
}

/// <summary>Says whether something is seen while an event wears a skin.</summary>
public sealed class ActiveBySkin(string skinType = "") : BySkin(skinType)
{
    [Authored] private bool _isActive = false;

    public bool IsActive => _isActive;
}

public sealed class LocaleKeyBySkin(string skinType = "") : BySkin(skinType)
{
    [Authored] private string _localeKey = "";

    public string LocaleKey => _localeKey;
}

public sealed class SpriteBySkin(string skinType = "") : BySkin(skinType)
{
    [Authored] private Sprite? _sprite = null;

    public Sprite? Sprite => _sprite;
}

public sealed class MaterialBySkin(string skinType = "") : BySkin(skinType)
{
    [Authored] private Material? _material = null;

    public Material? Material => _material;
}
