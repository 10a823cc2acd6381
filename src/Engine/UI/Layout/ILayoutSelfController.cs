namespace Engine.UI;

/// <summary>A controller of its own rectangle; it comes before those that place the children.</summary>
public interface ILayoutSelfController : ILayoutController;
