namespace Orvat.Framework.Gui;

public interface IHudObject
{
    SceneObject? Instance { get; }
}
