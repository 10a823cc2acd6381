using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An obstacle whose end goes on as an explosion, so that a move is not over before.</summary>
public sealed class UskoHydrant : DestroyableMatch3Block, IExplodeOnDestroy;
