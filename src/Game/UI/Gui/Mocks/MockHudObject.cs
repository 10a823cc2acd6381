namespace Orvat.Framework.Gui;

public sealed class MockHudObject : IHudObject
{
    public SceneObject? Instance => null;
}
