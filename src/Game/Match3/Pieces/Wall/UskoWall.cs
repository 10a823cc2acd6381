using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The game's walls between slots.</summary>
public sealed class UskoWall : Wall;
