using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>The flag that stands for a language.</summary>
public sealed record LanguageSprite
{
    public Language Language { get; init; }

    public Sprite? Sprite { get; init; }
}
