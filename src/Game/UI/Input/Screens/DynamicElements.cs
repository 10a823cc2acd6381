namespace Orvat.Framework.InputModule.Impl;

/// <summary>What is only seen while the screen stands one way.</summary>
public sealed class DynamicElements
{
    [Authored] private SimpleOrientation _elementsScreenOrientation = SimpleOrientation.Portrait;
    [Authored] private List<SceneObject> _elements = [];

    public void Show(ScreenOrientation screenOrientation)
    {
        var isShown = IsOrientationSet(screenOrientation);
        foreach (var element in _elements)
            element.OrNone()?.SetActive(isShown);
    }

    public bool IsOrientationSet(ScreenOrientation screenOrientation) =>
        _elementsScreenOrientation == SimpleScreenOrientation.GetSimpleScreenOrientation(screenOrientation);
}
