using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The effect of a colour.</summary>
public record struct ColoredEffectTemplateData(ItemColor Color, IEffect? Effect);
