namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect in the colour of an item.</summary>
public class ColoredViewEffect : IManualBreakEffect, IColoredView
{
    private List<SetSpriteColor> _views = [];
    private bool _isComplete;

    public override void Initialize()
    {
        base.Initialize();
        _isComplete = false;
    }

    public void SetColor(ItemColor color)
    {
        if (_views.Count == 0)
            _views = SceneObject.GetComponentsInChildren<SetSpriteColor>(includeInactive: true);
        _views.ForEach(view => view.SetColor(color));
    }

    public override void Break() => Complete();

    public override bool IsComplete() => _isComplete;

    protected override void Complete()
    {
        _isComplete = true;
        base.Complete();
    }
}
