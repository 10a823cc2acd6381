namespace Orvat.Framework.InputModule;

/// <summary>Whatever lies at or below it can be touched without being outside the focused window.</summary>
public interface IIgnoreFocusSystem;
