namespace Orvat.Framework.Gui;

/// <summary>Opens windows one over the other.</summary>
public interface IViewStack : IModule;
