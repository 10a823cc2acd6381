using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>An asset that holds a locale.</summary>
public interface IProtoLocale : ILocale
{
    int LanguageId { get; }
}
