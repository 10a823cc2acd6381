namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows one of several decorations, never the same twice in a row, or by chance none.</summary>
public sealed class RandomTransformActivator : Component
{
    [Authored] private SceneObject[] _variantsObjects = [];

    /// <summary>In percent.</summary>
    [Authored] private float _activationChance = 100;

    private int _lastIndex = -1;

    /// <param name="selectedIndex">-1 when nothing is shown.</param>
    public void ActiveRandomObject(int forbiddenIndex, out int selectedIndex)
    {
        selectedIndex = -1;
        if (_variantsObjects.Length == 0)
            return;
        foreach (var variant in _variantsObjects)
            variant.SetActive(false);
        var allowed = Enumerable.Range(0, _variantsObjects.Length).Where(index => index != forbiddenIndex).ToArray();
        if (Randomness.Looks.Range(0f, 100f) > _activationChance || allowed.Length == 0)
            return;
        selectedIndex = allowed[Randomness.Looks.Next(allowed.Length)];
        _variantsObjects[selectedIndex].SetActive(true);
    }

    protected override void OnEnable() => ActiveRandomObject(_lastIndex, out _lastIndex);
}
