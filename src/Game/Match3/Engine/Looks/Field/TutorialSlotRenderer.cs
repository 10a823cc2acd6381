namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The ground of tutorials.</summary>
public sealed class TutorialSlotRenderer : SlotRenderer;
