namespace Orvat.Framework.InputModule.Impl;

/// <inheritdoc cref="IIgnoreFocusSystem"/>
public sealed class IgnoreFocusSystem : Component, IIgnoreFocusSystem;
