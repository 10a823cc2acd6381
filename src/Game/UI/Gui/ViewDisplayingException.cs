namespace Orvat.Framework.Gui;

/// <summary>A view that was asked to show or hide ended up otherwise.</summary>
public sealed class ViewDisplayingException() : Exception("View displaying process interrupted!");
